using Game.Data;

namespace Game.Battle;

/// <summary>
/// Fires a full ring from the middle of the caster at a fixed interval. It never completes, so it runs beside another step.
/// Its timer carries over to the next cast.
/// </summary>
public sealed class SpreadBulletRepeatTask : SkillTask
{
    private float time;

    public required SkillBullet Bullet { get; init; }

    public required ValueConfigSearch BulletNumber { get; init; }

    /// <summary>Seconds between two rings. Its key is not bound to the caster.</summary>
    public required ValueConfigSearch DelayBtwShot { get; init; }

    /// <summary>Called before each ring.</summary>
    public Action? EventShoot { get; init; }

    public override void Check(SkillCheck check) =>
        check.Require(DelayBtwShot.IsMissing || DelayBtwShot.FloatValue > 0, $"needs an interval above 0 in \"{DelayBtwShot.ConfigKey}\"");

    protected override async Task Act()
    {
        while (true)
        {
            await NextStep();
            time += TimeKeeper.Step;
            if (time > DelayBtwShot.FloatValue)
                FireRing();
        }
    }

    private void FireRing()
    {
        time = 0;
        EventShoot?.Invoke();
        int count = BulletNumber.IntFor(Caster);
        for (int i = 0; i < count; i++)
            Bullet.Release(Caster, Caster.GetMidPos(), i * 360f / count);
    }
}
