using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Reedlung and others: sweeps the caster's weapon across the target, one shot at a time, and leaves one random gap. The sweep goes on when the
/// skill is stopped, until the next cast starts its own.
/// </summary>
public sealed class Enemy46AttackTask : SkillTask
{
    private int sweeps;

    /// <summary>Positions in the sweep, the gap included.</summary>
    public ValueConfigSearch TotalBullet { get; init; } = new("[{0}]TotalBullet");

    /// <summary>Whole degrees between neighbouring positions.</summary>
    public ValueConfigSearch SpreadAngle { get; init; } = new("[{0}]SpreadAngle");

    /// <summary>The caster's weapon: it fires only when the sweep says so.</summary>
    public static EnemyRangeShooter Weapon(string bullet, string muzzleEffect = "") => new()
    {
        FireRate = -1,
        FollowTarget = false,
        BulletVelocityConfig = new("[{0}]BulletVelocity"),
        ShootPatterns = [new Spread_ShootPattern { LoopSpacing = 0.04f }],
        BulletRefs = [bullet],
        MuzzleEffectRef = muzzleEffect,
    };

    protected override Task Act() =>
        TryGetTarget(out ITarget? target) ? Join(HandToCaster(Sweep(target, Attacker, Weapons))) : Task.CompletedTask;

    private async Task Sweep(ITarget target, AttackHandler attacker, WeaponHandler weapons)
    {
        int sweep = ++sweeps;
        int total = TotalBullet.IntFor(Caster);
        int half = total / 2;
        int gap = Dice.Range(-half, half + 1);
        for (int i = -half; i < total * 0.5f && sweep == sweeps; i++)
        {
            if (i == gap)
                continue;

            Vector2 aim = (target.GetMidPos() - weapons.DefaultAttackPoint.Position).Unit();
            attacker.Trigger(aim.Rotated(i * SpreadAngle.IntFor(Caster)), target);
            await Caster.SkillWork.Until(() => !attacker.IsBusy);
        }
    }
}
