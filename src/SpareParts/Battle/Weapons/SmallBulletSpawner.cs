using Game.Data;

namespace Game.Battle;

/// <summary>Lets a bullet shoot: after a delay it fires a weapon of its own at its caster's target while it flies.</summary>
public sealed class SmallBulletSpawner : Component
{
    private WeaponBase? instance;

    /// <summary>Seconds after launch before the interval to the first shot starts.</summary>
    public required ValueConfigSearch StartDelay { get; init; }

    /// <summary>Shots per second; 0 never fires.</summary>
    public required ValueConfigSearch FireRate { get; init; }

    public required WeaponBase Shooter { get; init; }

    protected override void OnEnabled() => Run(Shoot());

    protected override void OnDisabled()
    {
        instance?.Destroy();
        instance = null;
    }

    /// <summary>Reads the values and starts the timers anew for each flight, because the next one may have another caster.</summary>
    private async Task Shoot()
    {
        await NextFrame();
        if (Get<BulletBase>().Caster is not Character caster || FireRate.Clone().For(caster.Object) is not (> 0 and float rate))
            return;

        instance = Shooter.SetUp(caster);
        await Wait(StartDelay.Clone().For(caster.Object));
        while (true)
        {
            await Wait(1 / rate);
            if (caster.Sensor?.CurrentTarget is { } target)
                instance.Trigger(Object, target.GetTransform(), Forward, target, null);
        }
    }
}
