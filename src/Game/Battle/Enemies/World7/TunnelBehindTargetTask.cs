using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Stays underground for a while, marks the ground behind the target, and comes up there. Without firm ground there, it comes up where it dived.</summary>
public sealed class TunnelBehindTargetTask : SkillTask
{
    private const float ProbeHeight = 0.5f;

    /// <summary>It follows a target that is in the middle of a double jump.</summary>
    private const float DeepestDrop = 7;

    private readonly ValueConfigSearch hidden = new("[{0}]TunnelTime");
    private readonly ValueConfigSearch warning = new("[{0}]Warning");
    private readonly ValueConfigSearch distance = new("[{0}]TunnelDistance");
    private readonly List<Collider> nearby = [];

    public required float BodyWidth { get; init; }

    protected override async Task Act()
    {
        AtStepEnd(Caster.GoUnderground().Dispose);
        ShowEffect(World7Shots.Dust, Caster.Position);
        await Wait(hidden.For(Caster));

        Vector2 exit = (GetNearest() is ActorBase target ? GroundBehind(target) : null) ?? Caster.Position;
        Caster.SetPosition(exit);
        ReturnAtStepEnd(LandingMark.Show(exit, BodyWidth, warning.For(Caster)));
        await Wait(warning.For(Caster));
        ShowEffect(World7Shots.Dust, exit);
    }

    private Vector2? GroundBehind(ActorBase target)
    {
        Vector2 from = target.Position + Vector2.UnitY * ProbeHeight;
        Vector2 back = new(-target.GetFacingDirection(), 0);
        float reach = distance.For(Caster) + BodyWidth / 2;
        float free = Physics.Ray(from, back * reach, Layers.Ground | Layers.Barrier)?.Distance ?? reach;

        return Physics.Ray(from + back * (free - BodyWidth / 2), -Vector2.UnitY * DeepestDrop, Layers.Solid) is { } ground && !IsInFire(ground.Point) ? ground.Point : null;
    }

    private bool IsInFire(Vector2 place)
    {
        Physics.OverlapCircle(place, BodyWidth, nearby, Layers.EnemyProjectile);
        return nearby.Exists(static collider => collider.Object.FindAbove<FirePitObject>() != null);
    }
}
