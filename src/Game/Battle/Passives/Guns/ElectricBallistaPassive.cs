using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Charges a slow ball of lightning that strikes the enemies around it, and fires it. The next ball starts to charge once
/// this one has hit an enemy, or with the next stage.
/// </summary>
public sealed class ElectricBallistaPassive : WeaponPassive
{
    private const string Ball = "Bullet/ElectricBall";

    private readonly ValueConfigSearch timeFullStack = new("[ElectricBallista]TimeFullStack", 6);
    private readonly ValueConfigSearch epicTimeFullStack = new("[ElectricBallista]Epic_TimeFullStack", 5);
    private readonly ValueConfigSearch size = new("[ElectricBallista]Ball_Size", 1);
    private readonly ValueConfigSearch cooldown = new("[ElectricBallista]Ball_Cooldown", 0.5f);
    private readonly ValueConfigSearch radius = new("[ElectricBallista]Ball_Radius", 3);
    private readonly ValueConfigSearch maxTarget = new("[ElectricBallista]Ball_MaxTarget", 3);
    private readonly ValueConfigSearch legendaryMaxTarget = new("[ElectricBallista]Ball_Legendary_MaxTarget", 5);
    private readonly ValueConfigSearch dmgMul = new("[ElectricBallista]Ball_DmgMul", 0.25f);
    private readonly ValueConfigSearch speed = new("[ElectricBallista]Ball_Speed", 3.5f);
    private float charge;
    private bool isCharging = true;

    public override void OnUpdate()
    {
        if (!isCharging)
            return;

        charge += GameTime.Delta;
        if (charge >= (IsEpic ? epicTimeFullStack : timeFullStack).FloatValue && Caster.FindClosestTarget() != null)
            Release();
    }

    protected override void OnCreated() => Listen(EventKey.StageStart, Recharge);

    private void Recharge() => (charge, isCharging) = (0, true);

    private void OnBallHit(Collider? touched, ITarget? target)
    {
        if (target != null)
            Recharge();
    }

    private void Release()
    {
        isCharging = false;
        Vector2 muzzle = Caster.WeaponHandler!.GetCurrentAttackPoint().Position;
        Vector2 direction = Caster.GetLookDirection();

        ElectricBallObject ball = GameObjectSpawner.Get<ElectricBallObject>(Ball, EPool.Projectile);
        ball.Object.Teleport(muzzle);
        ball.SetCaster(Caster);
        ball.SetSize(size.FloatValue);
        ball.Movement.Speed = new Stat(speed.FloatValue);
        ball.Movement.SetMove(direction);
        ball.DmgStat = new Stat(Caster.GetStatValue(StatKey.Dmg) * dmgMul.FloatValue);
        ball.MaxTarget = (IsLegendary ? legendaryMaxTarget : maxTarget).IntValue;
        ball.Cooldown = cooldown.FloatValue;
        ball.Radius = new Stat(radius.FloatValue);
        ball.Play();
        ball.Get<InvokeHitByTrigger>().OnTrigger += OnBallHit;

        GameObjectSpawner.Get<EffectAbstract>("VFX_Muzzle_ElectricBallista").ActiveTowards(muzzle, direction);
        Caster.SoundHandler?.PlayOneShot(Sounds.Find("Hit/Lightning"), 0.5f);
    }
}
