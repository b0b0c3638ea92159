using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A gun that throws its bullets onto the target in an arc. Its bullet velocity is the factor of their gravity.</summary>
public sealed class Launcher : GunBase
{
    private const float AboveElevation = 10;
    private const float SteepestAngle = 86;

    /// <summary>Degrees: the launch angle for targets below the muzzle, and the minimum for the others.</summary>
    public float ThrowAngle { get; init; } = 20;

    /// <summary>The launch angle for a given offset from the muzzle to the target.</summary>
    public static float Elevation(Vector2 offset, float lowest)
    {
        float steeper = GameUtility.GetAngle(Vector2.Abs(offset)) + AboveElevation;
        return offset.Y >= 0 && steeper >= lowest ? MathF.Min(steeper, SteepestAngle) : lowest;
    }

    public override bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded)
    {
        if (trackingTarget == null)
            return false;

        float gravity = GetBulletVelocity();
        foreach (ShootPatternBase pattern in GetShootPattern())
            pattern.AddStat(EPatternStat.Gravity, gravity);

        (Vector2 from, Vector2 to) = (triggerPos.Position, trackingTarget.GetMidPos());
        Vector2 launch = GameUtility.CalcBallisticVelocityVector(from, to, Elevation(to - from, ThrowAngle), gravity);
        return base.Trigger(triggerPos, null, launch, trackingTarget, onEnded);
    }
}
