using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// A gun that fires a beam. The first trigger charges the beam; further triggers aim it while it charges, and damage the
/// target it touches once it is on. The beam is switched off when the holder stops attacking.
/// </summary>
public sealed class LaserGun : GunBase
{
    private LaserBeam? laserBeam;
    private float chargeSeconds;
    private bool touchedNothing;

    /// <summary>The address of the beam template.</summary>
    public required string LaserBeamRef { get; init; }

    public ValueConfigSearch ChargeTime { get; init; } = 1.5f;

    public override WeaponBase SetUp(Character holder)
    {
        LaserGun gun = (LaserGun)base.SetUp(holder);
        gun.chargeSeconds = ChargeTime.Clone().For(holder.Object);
        gun.laserBeam = holder.WeaponHolder.Add(Host.Current.Templates.Create(LaserBeamRef)).Get<LaserBeam>();
        return gun;
    }

    /// <summary>A target that steps into a beam that touched nothing is hit without waiting for the fire rate.</summary>
    public override bool CanTrigger() => base.CanTrigger() || touchedNothing;

    public override bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded)
    {
        if (laserBeam is not { } beam || !CanTrigger())
            return false;

        RestartInterval();
        WeaponObj?.Trigger();
        touchedNothing = beam.IsBurning && beam.Target is not { IsDead: false };

        if (!beam.Object.IsActive)
        {
            PlayTriggerSFX();
            beam.SetUp(this, triggerPos, chargeSeconds);
        }

        if (!beam.IsBurning)
            beam.Direction = facing.Unit();
        else if (beam.Target is { IsDead: false } touched)
            touched.GetHit(new DamageSource(Character, touched as ActorBase, GetDamage(), beam) { PosHit = beam.GetDamagePosition() }, beam);

        onEnded?.Invoke();
        return true;
    }

    public override void Release() => laserBeam?.Object.SetActive(false);

    public override void Destroy()
    {
        base.Destroy();
        laserBeam?.Object.Destroy();
    }
}
