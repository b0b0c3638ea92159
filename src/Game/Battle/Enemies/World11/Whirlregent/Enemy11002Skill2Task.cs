using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Whirlregent: raises one whirlwind under the target, and the others at spaced random places around a fixed point of the room.</summary>
public sealed class Enemy11002Skill2Task : InstantSkillTask
{
    private static readonly Vector2 Centre = new(4, 4);

    private readonly Whirlwind tornado = new();

    public ValueConfigSearch Number { get; } = new("[{0}]Whirlwinds_Amount");

    /// <summary>Its x is the width of the area of the random ones.</summary>
    public ValueConfigSearch SpaceFromCenter { get; } = new("[{0}]Whirlwinds_Area");

    public ValueConfigSearch DistanceBtwEnemy { get; } = new("[{0}]Whirlwinds_Distance");

    protected override void Apply()
    {
        List<Vector2> places = PreparePosition();
        if (GetNearest() is not { } target)
            return;

        foreach (Vector2 place in places.Prepend(target.GetMidPos()))
            tornado.RaiseBelow(place, Caster, Layers.Ground);
    }

    private List<Vector2> PreparePosition() => GameUtility.GetRandomPositionWithoutOverlapping(
        Centre, SpaceFromCenter.PairFor(Caster) with { Y = 1 }, DistanceBtwEnemy.For(Caster), Number.IntFor(Caster) - 1, Layers.Ground);
}
