using System.Numerics;

namespace Game.Meta;

/// <summary>Goal rows with the claimable ones first and the done ones last.</summary>
public sealed class UIGoalList : Widget
{
    /// <summary>A row that was claimed stays in its place until its stamp has been seen.</summary>
    private const double SortDelay = 0.9;

    private readonly Goal[] goals;
    private double sortFrom;

    /// <param name="all">Goals of the same state keep this order.</param>
    /// <param name="lanes">How many rows lie side by side.</param>
    /// <param name="landing">Where claimed rewards fly to; nothing flies without it.</param>
    public UIGoalList(IEnumerable<Goal> all, int lanes = 1, Widget? landing = null)
    {
        goals = [.. all];
        Anchor = Anchor.Fill;
        Sort();
        Add(new ScrollList<Goal>
        {
            Anchor = Anchor.Fill,
            Lanes = lanes,
            Spacing = new Vector2(20, 4),
            Items = () => goals,
            Row = goal => new UIGoalRow(goal) { Landing = landing, Claimed = () => sortFrom = RealTime.Now + SortDelay },
        });
    }

    protected override void OnUpdate(float delta)
    {
        if (RealTime.Now >= sortFrom)
            Sort();
    }

    /// <summary>An insertion sort: it is stable, makes no garbage and needs one pass over a sorted list.</summary>
    private void Sort()
    {
        for (int next = 1; next < goals.Length; next++)
        {
            for (int i = next; i > 0 && goals[i].State() < goals[i - 1].State(); i--)
                (goals[i], goals[i - 1]) = (goals[i - 1], goals[i]);
        }
    }
}
