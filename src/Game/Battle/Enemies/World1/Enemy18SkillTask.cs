using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Ferntail: volleys in a fan around the aim that the caster took at the start, with an idle pose between them.</summary>
public sealed class Enemy18SkillTask : AnimatedAttackTask
{
    private const int BulletsAtEachSidePosition = 2;

    private int currentAttackIndex;
    private float angleToTarget;

    public required SkillBullet Bullet { get; init; }

    public string IdleAnimation { get; init; } = "idle";

    /// <summary>Degrees between neighbouring positions.</summary>
    public ValueConfigSearch AngleOffsetBullet { get; init; } = new("[{0}]AngleOffsetBullet");

    /// <summary>Positions on each side of the centre.</summary>
    public ValueConfigSearch NumberOfBulletSide { get; init; } = new("[{0}]NumberOfBulletSide");

    /// <summary>Seconds from a volley to the animation of the next.</summary>
    public ValueConfigSearch TimeDelayEachShot { get; init; } = new("[{0}]TimeDelayEachShot", 0);

    public ValueConfigSearch NumberOfAttack { get; init; } = new("[{0}]NumberOfAttack", 1);

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Animation(IdleAnimation);
    }

    protected override Task Attack()
    {
        currentAttackIndex = 0;
        angleToTarget = GetAngleToTarget(Caster.GetMidPos());
        return RepeatAttack(() => currentAttackIndex >= NumberOfAttack.IntFor(Caster), TimeDelayEachShot.For(Caster), whenOverEarly: () =>
        {
            Play(IdleAnimation, TrackAnimation, isLoop: true);
            return true;
        });
    }

    protected override void OnAttack()
    {
        currentAttackIndex++;
        Vector2 middle = Caster.GetMidPos();
        SpawnVFXMuzzle(middle);
        Bullet.Release(Caster, middle, angleToTarget);

        int side = NumberOfBulletSide.IntFor(Caster);
        for (int position = -side; position <= side; position++)
        {
            for (int i = 0; position != 0 && i < BulletsAtEachSidePosition; i++)
                Bullet.Release(Caster, middle, angleToTarget + position * AngleOffsetBullet.For(Caster));
        }
    }
}
