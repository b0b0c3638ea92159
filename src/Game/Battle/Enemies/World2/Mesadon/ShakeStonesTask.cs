using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Throws stones in arcs onto a row of marks. The middle one is meant for the target, and there is room between any two.</summary>
public sealed class ShakeStonesTask : AnimatedAttackTask
{
    private const float Elevation = 68;
    private const float MarkRadius = 0.5f;

    public required SkillBullet Bullet { get; init; }

    public ValueConfigSearch Amount { get; init; } = new("[{0}]Stones_Amount");

    /// <summary>The distance between two marks.</summary>
    public ValueConfigSearch Spacing { get; init; } = new("[{0}]Stones_Spacing");

    protected override void OnAttack()
    {
        Vector2 summit = new ShotPoint(Bone: "boulder/muzzle").On(Caster);
        Vector2 middle = GetNearest()?.GetPosition() ?? Caster.Position;
        int count = Amount.IntFor(Caster);
        for (int i = 0; i < count; i++)
        {
            Vector2 destination = middle + Vector2.UnitX * ((i - count / 2) * Spacing.For(Caster));
            LobMark.Show(Bullet.Throw(Caster, summit, destination, Elevation).Get<Body>(), Layers.Solid, MarkRadius);
        }
    }
}
