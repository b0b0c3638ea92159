using Game.Data;

namespace Game.Battle;

/// <summary>Makes a bullet a shooter: after a delay it fires a weapon of its own at its caster's target while it flies.</summary>
public sealed class SmallBulletSpawner : Component
{
    private WeaponBase? instance;

    /// <summary>Seconds from the start of the flight until it begins to count towards its first shot.</summary>
    public required ValueConfigSearch StartDelay { get; init; }

    /// <summary>Shots a second; 0 never fires.</summary>
    public required ValueConfigSearch FireRate { get; init; }

    public required WeaponBase Shooter { get; init; }

    protected override void OnEnabled() => Run(Shoot());

    protected override void OnDisabled()
    {
        instance?.Destroy();
        instance = null;
    }

    /// <summary>The values and the waits belong to this flight, because the next one may have another caster.</summary>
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
