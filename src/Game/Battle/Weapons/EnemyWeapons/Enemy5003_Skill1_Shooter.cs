using Game.Data;

namespace Game.Battle;

/// <summary>Fires spiralling projectiles that all turn by the same random angle, drawn anew for each volley.</summary>
public sealed class Enemy5003_Skill1_Shooter : EnemyWeapon
{
    /// <summary>Projectiles can start with a delay, so their rotation is still set for this many seconds after the volley.</summary>
    private const double TuningSeconds = 1;

    private int targetRotation;
    private double tunesUntil;

    /// <summary>The minimum total rotation, in whole degrees.</summary>
    public required ValueConfigSearch MinRotation { get; init; }

    /// <summary>The exclusive maximum of the total rotation.</summary>
    public required ValueConfigSearch MaxRotation { get; init; }

    /// <summary>Degrees a second.</summary>
    public required ValueConfigSearch RotateSpeed { get; init; }

    public override WeaponBase SetUp(Character holder)
    {
        Enemy5003_Skill1_Shooter weapon = (Enemy5003_Skill1_Shooter)base.SetUp(holder);
        Messenger.AddListener(EventKey.OnBulletMove, weapon.OnBulletMove);
        return weapon;
    }

    public override void Release()
    {
        if (double.IsFinite(tunesUntil))
            tunesUntil = 0;
    }

    public override void Destroy()
    {
        base.Destroy();
        Messenger.RemoveListener(EventKey.OnBulletMove, OnBulletMove);
    }

    protected override async Task TriggerPattern(EnemyAttack attack)
    {
        (int least, int most) = (MinRotation.IntValue, MaxRotation.IntValue);
        targetRotation = most > least ? Dice.Range(least, most) : least;
        tunesUntil = double.PositiveInfinity;
        try
        {
            await base.TriggerPattern(attack);
        }
        finally
        {
            tunesUntil = Clock.Now + TuningSeconds;
        }
    }

    private void OnBulletMove(IMove mover)
    {
        if (Clock.Now < tunesUntil && mover is BulletMoveSpiralHandler spiral && spiral.Find<BulletBase>()?.WeaponBase == this)
            (spiral.TargetRotation, spiral.RotateSpeed) = (targetRotation, RotateSpeed.FloatValue);
    }
}
