using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>From Epic on, fires a burst of rockets after every few shots.</summary>
public sealed class RifleGunPassive : WeaponPassive
{
    private const string Rocket = "Bullet/Rocket";
    private const float Pause = 0.3f;

    private readonly ValueConfigSearch epicShootNumberCounter = new("[RifleGun]Epic_ShootNumberCounter", 15);
    private readonly ValueConfigSearch epicShootFireNumberRelease = new("[RifleGun]Epic_ShootFireNumberRelease", 3);
    private readonly ValueConfigSearch epicShootFireDmgMul = new("[RifleGun]Epic_ShootFireDmgMul", 0.2f);
    private readonly ValueConfigSearch legendaryShootFireDmgMul = new("[RifleGun]Legendary_ShootFireDmgMul", 0.35f);
    private AttackHandler? gun;
    private int currentShoot;

    public override void Initialize(ActorBase actor)
    {
        base.Initialize(actor);
        gun = actor.AttackHandler;
        if (IsEnabled)
            gun?.OnShoot += Count;
    }

    /// <summary>The component is also enabled when its wearer revives.</summary>
    protected override void OnEnabled() => gun?.OnShoot += Count;

    protected override void OnDisabled() => gun?.OnShoot -= Count;

    private void Count(Character shooter)
    {
        if (IsEpic && epicShootNumberCounter.IntValue is > 0 and var every && ++currentShoot % every == 0)
            Run(Burst());
    }

    private async Task Burst()
    {
        for (int i = 0; i < epicShootFireNumberRelease.IntValue; i++)
        {
            await Wait(Pause);
            if (Caster.FindClosestTarget() is not { } target)
                return;

            Release(target);
        }
    }

    private void Release(ITarget target)
    {
        BulletSimpleDamageObject rocket = GameObjectSpawner.Get<BulletSimpleDamageObject>(Rocket, EPool.Projectile);
        rocket.Object.Teleport(Caster.WeaponHandler!.GetCurrentShotStart());
        rocket.SetCaster(Caster);
        rocket.DmgStat = new Stat(Caster.GetStatValue(StatKey.Dmg) * (IsLegendary ? legendaryShootFireDmgMul : epicShootFireDmgMul).FloatValue);
        rocket.SetMaxHit(1);
        rocket.SetMaxHitToTarget(1);
        rocket.Movement.Speed = new Stat(WpEntity?.BulletVelocity ?? 0);
        rocket.Movement.SetMove(Vector2.Normalize(target.GetMidPos() - Caster.GetMidPos() + new Vector2(0, 0.0001f)));
        rocket.Play();
        Caster.SoundHandler?.PlayOneShot(Sounds.Find("Gun/DroneRocket"), 0.5f);
    }
}
