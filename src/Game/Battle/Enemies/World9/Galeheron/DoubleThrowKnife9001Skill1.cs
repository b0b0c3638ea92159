using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Galeheron: two fans at once: one at the target, and its mirror image. A target high above is mirrored downwards, any other to the back.</summary>
public sealed class DoubleThrowKnife9001Skill1 : RangeShotConeSide
{
    /// <summary>The sine of the angle from which a target counts as high above.</summary>
    private const float Steep = 0.5f;

    /// <summary>Where the mirrored fan leaves.</summary>
    public required ShotPoint Pos2 { get; init; }

    protected override void OnAttack()
    {
        Vector2 aim = GameUtility.RotationToVector(GetAngleToTarget(Pos.On(Caster)));
        Vector2 mirrored = Vector2.Reflect(aim, aim.Y > Steep ? Vector2.UnitY : Vector2.UnitX);

        base.OnAttack();
        SpawnEffect(Pos2);
        SpawnCone(Pos2, GameUtility.GetAngle(Vector2.Zero, mirrored));
    }
}
