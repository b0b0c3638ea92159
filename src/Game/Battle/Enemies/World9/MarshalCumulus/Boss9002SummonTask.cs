using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Marshal Cumulus: summons at fixed points. The first minion of a cast always takes the first point, and there are never more minions than points.</summary>
public sealed class Boss9002SummonTask : ActorSummonLimitAmountTask
{
    public Boss9002SummonTask() => SpaceFromCenter = 0;

    /// <summary>Places in the world.</summary>
    public required IReadOnlyList<Vector2> Pos { get; init; }

    public bool HasFreePlace => FreePlaces > 0;

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        ValueConfigSearch count = check.Bound(NumberEnemy);
        check.Require(count.IsMissing || count.IntValue <= Pos.Count, $"has only {Pos.Count} points for the summons of \"{count.ConfigKey}\"");
    }

    protected override IReadOnlyList<Vector2> PreparePosition() => [.. Pos.Take(NumberEnemy.IntFor(Caster))];
}
