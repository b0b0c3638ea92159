using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Fills the free places up to the maximum with minions at random points around the caster.</summary>
public class ActorSummonLimitAmountTask : ActorSummonTaskLimit
{
    /// <summary>The most minions in one cast.</summary>
    public ValueConfigSearch NumberEnemy { get; init; } = new("[{0}]NumberEnemy");

    /// <summary>"width;height" of the rectangle that the points are drawn from.</summary>
    public ValueConfigSearch SpaceFromCenter { get; init; } = new("[{0}]SpaceFromCenter");

    /// <summary>The least distance between two points.</summary>
    public ValueConfigSearch DistanceBtwEnemy { get; init; } = new("[{0}]DistanceBtwEnemy", 0);

    /// <summary>The points of this cast.</summary>
    protected IReadOnlyList<Vector2> PreparedPositions { get; private set; } = [];

    protected override Task Act()
    {
        PreparedPositions = PreparePosition();
        return base.Act();
    }

    protected virtual IReadOnlyList<Vector2> PreparePosition() => DrawPoints(Caster.GetMidPos(), IgnoreMask);

    protected override void SpawnMini()
    {
        int count = Math.Min(FreePlaces, PreparedPositions.Count);
        for (int i = 0; i < count; i++)
            BattleFlows.Current.Run(Spawn(i, PreparedPositions[i]));
    }

    /// <param name="centre">Of the rectangle.</param>
    /// <param name="avoided">Layers on which no point may lie; null for no such test.</param>
    protected IReadOnlyList<Vector2> DrawPoints(Vector2 centre, int? avoided) => GameUtility.GetRandomPositionWithoutOverlapping(
        centre, SpaceFromCenter.PairFor(Caster), DistanceBtwEnemy.For(Caster), NumberEnemy.IntFor(Caster), avoided);
}
