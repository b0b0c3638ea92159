using System.Numerics;

namespace Game.Battle;

/// <summary>One pull of the trigger: what the patterns of a gun need to know of it.</summary>
public sealed class Shot(WeaponBase weapon)
{
    /// <summary>However many bullets a shot has, it is heard and felt at most so often.</summary>
    private const double EffectPause = 0.2;

    private double lastEffect;

    public WeaponBase Weapon => weapon;

    public Character Holder => weapon.Character;

    /// <summary>
    /// Where it begins: at the muzzle, or nearer to the holder's body when somebody stands closer than the gun is long.
    /// </summary>
    public Vector2 Muzzle { get; private set; }

    /// <summary>What it is aimed at.</summary>
    public SceneObject? Target { get; private set; }

    /// <summary>Where the holder looks.</summary>
    public Vector2 Facing { get; private set; }

    /// <summary>Whom its homing bullets follow.</summary>
    public ITarget? TrackingTarget { get; private set; }

    public float BulletVelocity { get; private set; }

    /// <summary>The template of its bullets.</summary>
    public string BulletRef { get; private set; } = "";

    /// <summary>Called after each bullet.</summary>
    public Action? BulletReleased { get; init; }

    /// <param name="velocity">In place of the weapon's own bullet velocity.</param>
    public void Begin(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, string bulletRef, float? velocity = null)
    {
        Vector2 body = Holder.GetMidPos();
        Vector2 muzzle = Physics.Ray(body, triggerPos.Position - body, weapon.Mask)?.Point ?? triggerPos.Position;
        BeginAt(muzzle, target, facing, trackingTarget, bulletRef, velocity);
    }

    /// <summary>A shot that begins at any place, such as the shards of a shell.</summary>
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

    /// <summary>A bullet has left.</summary>
    public void TellBullet()
    {
        BulletReleased?.Invoke();
        if (weapon is not GunBase gun || Clock.Now - lastEffect <= EffectPause)
            return;

        lastEffect = Clock.Now;
        gun.PlayTriggerSFX();
        gun.PlayTriggerImpact();
    }
}
