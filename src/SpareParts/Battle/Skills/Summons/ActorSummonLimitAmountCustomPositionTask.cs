using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Summons around a configured place in the world, not around the caster.</summary>
public sealed class ActorSummonLimitAmountCustomPositionTask : ActorSummonLimitAmountTask
{
    /// <summary>"x;y".</summary>
    public ValueConfigSearch PositionCenterSpawn { get; init; } = new("[{0}]PositionCenterSpawn");

    protected override IReadOnlyList<Vector2> PreparePosition() => DrawPoints(PositionCenterSpawn.PairFor(Caster), avoided: null);
}
