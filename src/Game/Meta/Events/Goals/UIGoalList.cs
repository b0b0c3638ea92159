using System.Numerics;

namespace Game.Meta;

/// <summary>
/// Goal rows with the claimable ones first and the done ones last. They are sorted only when the list is shown, so that none
/// moves away under the pointer.
/// </summary>
public sealed class UIGoalList : Widget
{
    private Goal[] goals;

    /// <param name="all">Goals of the same state keep this order.</param>
    /// <param name="lanes">How many rows lie side by side.</param>
    /// <param name="landing">Where claimed rewards fly to; nothing flies without it.</param>
    public UIGoalList(IEnumerable<Goal> all, int lanes = 1, Widget? landing = null)
    {
        goals = [.. all];
        Anchor = Anchor.Fill;
        Add(new ScrollList<Goal>
        {
            Anchor = Anchor.Fill,
            Lanes = lanes,
            Spacing = new Vector2(20, 4),
            Items = () => goals,
            Row = goal => new UIGoalRow(goal) { Landing = landing },
        });
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        goals = [.. goals.OrderBy(static goal => goal.State())];
    }
}
