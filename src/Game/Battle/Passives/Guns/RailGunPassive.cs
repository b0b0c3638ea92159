using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>After a number of shots, fires a beam that follows the aim. The gun pauses until shortly after it.</summary>
public sealed class RailGunPassive : WeaponPassive
{
    private const string LaserNotThroughGround = "Bullet/RailBeam";
    private const string LaserThroughGround = "Bullet/RailBeamThroughGround";

    /// <summary>A muzzle that moves further in one step belongs to a holder who turned round; the beam then jumps.</summary>
    private const float Turn = 0.6f;

    private readonly ValueConfigSearch maxStack = new("[RailGun]MaxStack", 6);
    private readonly ValueConfigSearch laserDmgMul = new("[RailGun]Lazer_DmgMul", 0.23f);
    private readonly ValueConfigSearch epicLaserDmgMul = new("[RailGun]Lazer_Epic_DmgMul", 0.3f);
    private readonly ValueConfigSearch laserDmgInterval = new("[RailGun]Lazer_DmgInterval", 0.1f);
    private readonly ValueConfigSearch laserDuration = new("[RailGun]Lazer_Duration", 1);
    private readonly ValueConfigSearch waitAfterReleaseLaser = new("[RailGun]Lazer_WaitAfter", 0.5f);

    private AttackHandler? gun;
    private RailGunEnergy? energy;
    private Ref<LaserObject> laser;
    private IDisposable? gunLock;
    private double restsUntil;
    private int currentStack;

    public override void Initialize(ActorBase actor)
    {
        base.Initialize(actor);
        gun = actor.AttackHandler;
        if (IsEnabled)
            gun?.OnShoot += Count;
        energy = actor.WeaponHandler is { } weapons ? RailGunEnergy.AddTo(weapons.GetCurrentAttackPoint()) : null;
        energy?.SetMaxStack(maxStack.IntValue);
    }

    public override void Remove()
    {
        energy?.Object.Destroy();
        base.Remove();
    }

    public override void OnUpdate()
    {
        if (laser.Value is { } beam)
            Point(beam);

        if (restsUntil > 0 && Clock.Now >= restsUntil)
            Rearm();
    }

    protected override void OnCreated() => Listen(EventKey.StageStart, () =>
    {
        currentStack = 0;
        energy?.Show(0);
    });

    /// <summary>The component is also enabled when its wearer revives.</summary>
    protected override void OnEnabled() => gun?.OnShoot += Count;

    protected override void OnDisabled()
    {
        gun?.OnShoot -= Count;
        laser.Value?.Object.SetActive(false);
        Rearm();
    }

    private void Count(Character shooter)
    {
        if (restsUntil == 0 && ++currentStack >= maxStack.IntValue && Caster.FindClosestTarget() != null)
            Release();
        energy?.Show(currentStack);
    }

    private void Release()
    {
        currentStack = 0;
        gunLock = Caster.Locks.Gun.Hold();
        restsUntil = Clock.Now + laserDuration.FloatValue + waitAfterReleaseLaser.FloatValue;

        SceneObject muzzle = Caster.WeaponHandler!.GetCurrentAttackPoint();
        LaserObject beam = GameObjectSpawner.Get<LaserObject>(IsLegendary ? LaserThroughGround : LaserNotThroughGround, EPool.Projectile);
        beam.Object.Teleport(Caster.WeaponHandler.GetCurrentShotStart());
        beam.SetCaster(Caster);
        beam.SetMaxHit(-1);
        beam.Get<BeamGraphic>().Muzzle = muzzle.Find<FigurePoint>();
        beam.Get<InvokeHitByTrigger>().SetIntervalTime(laserDmgInterval.FloatValue);
        beam.Play(0, new Stat(Caster.GetStatValue(StatKey.Dmg) * (IsEpic ? epicLaserDmgMul : laserDmgMul).FloatValue), laserDuration.FloatValue);
        Point(beam);
        laser = beam.Ref();
    }

    /// <summary>
    /// Keeps the beam at the muzzle, in the direction of aim. The direction from the muzzle to the target would point backwards
    /// when the target is closer than the muzzle.
    /// </summary>
    private void Point(LaserObject beam)
    {
        SceneObject muzzle = Caster.WeaponHandler!.GetCurrentAttackPoint();
        Vector2 start = Caster.WeaponHandler.GetCurrentShotStart();
        if (Vector2.Distance(beam.Position, start) > Turn)
            beam.Object.Teleport(start);
        else
            beam.Object.Position = start;
        beam.SetDirection(Caster.GetLookDirection() is var direction && direction != Vector2.Zero ? direction : muzzle.Forward);
    }

    private void Rearm()
    {
        restsUntil = 0;
        gunLock?.Dispose();
    }
}
