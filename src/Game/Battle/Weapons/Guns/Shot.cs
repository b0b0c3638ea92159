using System.Numerics;

namespace Game.Battle;

/// <summary>One shot of a gun: the data that the gun's patterns need.</summary>
public sealed class Shot(WeaponBase weapon)
{
    /// <summary>Seconds between two fire sounds and recoils of the same shot, however many bullets it has.</summary>
    private const double EffectPause = 0.2;

    private double lastEffect;

    public WeaponBase Weapon => weapon;

    public Character Holder => weapon.Character;

    /// <summary>Where bullets start.</summary>
    public Vector2 Muzzle { get; private set; }

    /// <summary>The target that is aimed at.</summary>
    public SceneObject? Target { get; private set; }

    /// <summary>The direction in which the holder aims.</summary>
    public Vector2 Facing { get; private set; }

    /// <summary>The target that homing bullets follow.</summary>
    public ITarget? TrackingTarget { get; private set; }

    public float BulletVelocity { get; private set; }

    /// <summary>The address of the bullet template.</summary>
    public string BulletRef { get; private set; } = "";

    /// <summary>Called after each bullet.</summary>
    public Action? BulletReleased { get; init; }

    /// <param name="velocity">Replaces the weapon's own bullet velocity.</param>
    public void Begin(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, string bulletRef, float? velocity = null) =>
        BeginAt(weapon.GetShotStart(triggerPos), target, facing, trackingTarget, bulletRef, velocity);

    /// <summary>Starts a shot at a given position, such as the shards of a shell.</summary>
    public void BeginAt(Vector2 place, SceneObject? target, Vector2 facing, ITarget? trackingTarget, string bulletRef, float? velocity)
    {
        Muzzle = place;
        Target = target;
        Facing = facing;
        TrackingTarget = trackingTarget;
        BulletVelocity = velocity ?? weapon.GetBulletVelocity();
        BulletRef = bulletRef;
        lastEffect = double.NegativeInfinity;
    }

    /// <summary>Called by patterns for each bullet; plays the gun's sound and recoil.</summary>
    public void OnBulletReleased()
    {
        BulletReleased?.Invoke();
        if (weapon is not GunBase gun || Clock.Now - lastEffect <= EffectPause)
            return;

        lastEffect = Clock.Now;
        gun.PlayTriggerSFX();
        gun.PlayTriggerImpact();
    }
}
