using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Chainwyrm: fires straight down from a random choice of drop points at once. The chosen ones tremble first, each on its own track.</summary>
public sealed class Enemy7003_Skill1_Task : ChainwyrmShotTask
{
    public ValueConfigSearch RandomMin { get; init; } = new("[{0}]Embers_Least");

    public ValueConfigSearch RandomMax { get; init; } = new("[{0}]Embers_Most");

    public required IReadOnlyList<SceneObject> DropPoints { get; init; }

    public override void Check(SkillCheck check)
    {
        for (int index = 0; index < DropPoints.Count; index++)
        {
            check.Animation(WarningOf(index));
            check.Animation(TippingOf(index));
        }
    }

    protected override async Task Attack(ITarget target)
    {
        List<int> chosen = Choose(Dice.Range(RandomMin.IntFor(Caster), RandomMax.IntFor(Caster) + 1));

        chosen.ForEach(index => Overlay(WarningOf(index), index + 1));
        await Wait(LeadTime);
        foreach (int index in chosen)
        {
            Overlay(TippingOf(index), index + 1);
            Trigger(DropPoints[index], target, -Vector2.UnitY);
        }
    }

    private static string WarningOf(int index) => $"combo/warn_1_{index + 1}";

    private static string TippingOf(int index) => $"combo/combo_1_{index + 1}";

    private List<int> Choose(int count)
    {
        List<int> left = [.. Enumerable.Range(0, DropPoints.Count)];
        List<int> chosen = [];

        while (chosen.Count < count && left.Count > 0)
        {
            chosen.Add(Dice.Pick(left));
            left.Remove(chosen[^1]);
        }

        return chosen;
    }
}
