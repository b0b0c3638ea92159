using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Keeps a <see cref="SkyShooter"/> at the top of the room and lets it fire after each cooldown.</summary>
public sealed class IceMeteorBuff : AllyBuff
{
    private Character? shooter;

    /// <summary>The shooter's address.</summary>
    public required string Shooter { get; init; }

    /// <summary>Added, as a share, to the damage that the player has without cards.</summary>
    public required ValueConfigSearch DamageMultiplier { get; init; }

    protected override float RetrySeconds => 1;

    protected override void OnStageStart()
    {
        base.OnStageStart();
        shooter ??= CreateShooter();

        // Rooms differ in height.
        shooter.SetPosition(new Vector2(0, CameraController.Instance?.GetTopPos() ?? CameraController.DEFAULT_TOP));
        shooter.SetActive(true);
    }

    protected override void OnGameClear()
    {
        base.OnGameClear();
        shooter?.SetActive(false);
    }

    protected override bool TryAct()
    {
        if (shooter?.FindClosestTarget() is not { } target)
            return false;

        return shooter.AttackHandler!.Trigger((target.GetMidPos() - shooter.WeaponHandler!.GetCurrentAttackPoint().Position).Unit(), target);
    }

    protected override void OnDestroyed()
    {
        shooter?.Object.Destroy();
        base.OnDestroyed();
    }

    private Character CreateShooter()
    {
        IStatGroup stats = DroneStat.Default.SetBaseValue(StatKey.Dmg, Host.Current.Get<PlayerContext>().GetStatValue(StatKey.Dmg));
        stats.AddModifier(StatKey.Dmg, new StatModifier(EStatMod.PercentAdd, DamageMultiplier.FloatValue), this);

        Character cloud = GameObjectSpawner.Get<Character>(Shooter, EPool.Permanent);
        cloud.SetUp(stats);
        return cloud;
    }
}
