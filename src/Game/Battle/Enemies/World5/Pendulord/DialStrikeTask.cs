using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Strikes the hours: each attack event sends one shot from the next hour of a dial, clockwise from the top.</summary>
public sealed class DialStrikeTask : AnimatedAttackTask
{
    private const float DegreesPerHour = 30;
    private const float Noon = 90;
    private const float DialRadius = 0.9f;

    private int hour;

    public required SkillBullet Bullet { get; init; }

    /// <summary>The centre of the dial.</summary>
    public ShotPoint Pos { get; init; }

    protected override Task Attack()
    {
        hour = 0;
        return base.Attack();
    }

    protected override void OnAttack()
    {
        float angle = Noon - DegreesPerHour * ++hour;
        Vector2 numeral = Pos.On(Caster) + GameUtility.RotationToVector(angle) * DialRadius;
        Bullet.Release(Caster, numeral, angle);
        Caster.PlaySound("Pendulord/Strike");
    }
}
