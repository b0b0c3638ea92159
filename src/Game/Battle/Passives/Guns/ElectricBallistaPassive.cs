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
    private const string ElectricBallPrefab = "Bullet/ElectricBall";

    private readonly ValueConfigSearch defaultTimeFullStack = new("[ElectricBallista]TimeFullStack", 6);
    private readonly ValueConfigSearch epicTimeFullStack = new("[ElectricBallista]Epic_TimeFullStack", 5);
    private readonly ValueConfigSearch sizeBallElectric = new("[ElectricBallista]Ball_Size", 1);
    private readonly ValueConfigSearch defaultBallTimeCooldownEachReleaseThunder = new("[ElectricBallista]Ball_Cooldown", 0.5f);
    private readonly ValueConfigSearch defaultBallRadiusAffect = new("[ElectricBallista]Ball_Radius", 3);
    private readonly ValueConfigSearch defaultBallMaxTargetThunderAffect = new("[ElectricBallista]Ball_MaxTarget", 3);
    private readonly ValueConfigSearch legendaryBallMaxTargetThunderAffect = new("[ElectricBallista]Ball_Legendary_MaxTarget", 5);
    private readonly ValueConfigSearch defaultBallDmgMulThunder = new("[ElectricBallista]Ball_DmgMul", 0.25f);
    private readonly ValueConfigSearch defaultBallSpeedMove = new("[ElectricBallista]Ball_Speed", 3.5f);
    private float timeCurrentStack;
    private bool canAddStack = true;

    public override void OnUpdate()
    {
        if (!canAddStack)
            return;

        timeCurrentStack += GameTime.Delta;
        if (timeCurrentStack >= (IsEpic ? epicTimeFullStack : defaultTimeFullStack).FloatValue && Caster.FindClosestTarget() != null)
            Release();
    }

    protected override void OnCreated() => Listen(EventKey.StageStart, Recharge);

    private void Recharge() => (timeCurrentStack, canAddStack) = (0, true);

    private void OnBallHit(Collider? touched, ITarget? target)
    {
        if (target != null)
            Recharge();
    }

    private void Release()
    {
        canAddStack = false;
        Vector2 muzzle = Caster.WeaponHandler!.GetCurrentShotStart();
        Vector2 direction = Caster.GetLookDirection();

        ElectricBallObject ball = GameObjectSpawner.Get<ElectricBallObject>(ElectricBallPrefab, EPool.Projectile);
        ball.Object.Teleport(muzzle);
        ball.SetCaster(Caster);
        ball.SetSize(sizeBallElectric.FloatValue);
        ball.Movement.Speed = new Stat(defaultBallSpeedMove.FloatValue);
        ball.Movement.SetMove(direction);
        ball.DmgStat = new Stat(Caster.GetStatValue(StatKey.Dmg) * defaultBallDmgMulThunder.FloatValue);
        ball.MaxTarget = (IsLegendary ? legendaryBallMaxTargetThunderAffect : defaultBallMaxTargetThunderAffect).IntValue;
        ball.Cooldown = defaultBallTimeCooldownEachReleaseThunder.FloatValue;
        ball.Radius = new Stat(defaultBallRadiusAffect.FloatValue);
        ball.Play();
        ball.Get<InvokeHitByTrigger>().OnTrigger += OnBallHit;

        GameObjectSpawner.Get<EffectAbstract>("VFX_Muzzle_ElectricBallista").ActiveTowards(muzzle, direction);
        Caster.SoundHandler?.PlayOneShot(Sounds.Find("Hit/Lightning"), 0.5f);
    }
}
