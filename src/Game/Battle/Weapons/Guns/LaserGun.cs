using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// A gun whose shot is a beam. The first trigger charges it, further ones aim it while it charges and hit what it touches
/// once it burns. It goes out when the holder stops attacking.
/// </summary>
public sealed class LaserGun : GunBase
{
    private LaserBeam? laserBeam;
    private float chargeSeconds;
    private bool touchedNobody;

    /// <summary>The template of its beam.</summary>
    public required string LaserBeamRef { get; init; }

    public ValueConfigSearch ChargeTime { get; init; } = 1.5f;

    public override WeaponBase SetUp(Character holder)
    {
        LaserGun gun = (LaserGun)base.SetUp(holder);
        gun.chargeSeconds = ChargeTime.Clone().For(holder.Object);
        gun.laserBeam = holder.WeaponHolder.Add(Host.Current.Templates.Create(LaserBeamRef)).Get<LaserBeam>();
        return gun;
    }

    /// <summary>Whoever steps into an empty beam is hit without waiting for the gun's rate.</summary>
    public override bool CanTrigger() => base.CanTrigger() || touchedNobody;

    public override bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded)
    {
        if (laserBeam is not { } beam || !CanTrigger())
            return false;

        RestartInterval();
        WeaponObj?.Trigger();
        touchedNobody = beam.IsBurning && beam.Target is not { IsDead: false };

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
