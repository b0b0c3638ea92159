using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>A boss that rises again after each fall, at the level and in the look of its next row in <see cref="BossGuildConfigTable"/>.</summary>
public class BossGuild : EnemyBoss
{
    public const string Music = "Music/GuildBoss";

    /// <summary>The clips in which it gets up, and in which it waits until it can be hurt again.</summary>
    public const string RiseClip = "rise";

    /// <inheritdoc cref="RiseClip"/>
    public const string RoarClip = "roar";

    private const int FirstLook = 1;

    /// <summary>The coins of one fall. There are few, because they stay in the room until the battle ends.</summary>
    public static RangeValue CoinsPerFall => new(2, 3);

    /// <summary>How often it has risen.</summary>
    public int DeathTime => (int)GetStatValue(StatKey.BossGuildDeathTime);

    /// <summary>The number of its look, which opens its attacks.</summary>
    public int Level => (int)Stats.GetValue(StatKey.BossGuildLevel, FirstLook);

    public override string Theme => Music;

    /// <summary>From a revive until it can be hurt.</summary>
    public bool IsRising { get; private set; }

    private static BossGuildConfigTable Lives => DataManager.Base.Get<BossGuildConfigTable>();

    public override void Dead()
    {
        if (IsDead)
            return;

        Messenger.Broadcast(EventKey.BossGuildDefeated);
        base.Dead();
        BattleFlows.Current.Run(ClearShots());
    }

    public override async Task Revive(Vector2 spawnPosition)
    {
        TakeNextLife();
        LevelUp();
        IsRising = true;
        using (Locks.Targeting.Hold())
        {
            Task revival = base.Revive(spawnPosition);
            Machine.ChangeState<ActorIdleState>();
            AnimationHandler?.SetAnimation(RiseClip);
            AnimationHandler?.AddAnimation(0, RoarClip, isLoop: true);
            this.PlaySound("GuildBoss/Rise");
            await revival;
        }

        IsRising = false;
        AnimationHandler?.SetIdle();
        BehaviourTree?.IsOn = true;
    }

    /// <summary>A rising boss does not begin its attacks yet.</summary>
    public override void StartBehaviours()
    {
        base.StartBehaviours();
        BehaviourTree?.IsOn = !IsRising;
    }

    /// <summary>Applies the look of the present life.</summary>
    protected virtual void LevelUp() => AnimationHandler?.Anim?.Wear($"lv{Level}");

    protected override void SetUp()
    {
        Stats.SetBaseValue(StatKey.BossGuildLevel, Lives.Get(0)?.Skin ?? FirstLook);
        Stats.AddStat(StatKey.Revive, Math.Max(Lives.Size - 1, 0), 0, float.MaxValue);
        Stats.AddStat(StatKey.BossGuildDeathTime, 0, 0, float.MaxValue);
        base.SetUp();
    }

    /// <summary>Waits a step, since the hit that felled the boss may come from an object of the same pool.</summary>
    private static async Task ClearShots()
    {
        await BattleFlows.Current.NextStep();
        GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: true);
    }

    /// <summary>A life without a row keeps the level and look of the one before it.</summary>
    private void TakeNextLife()
    {
        Stats.AddModifier(StatKey.Revive, new StatModifier(EStatMod.Flat, -1), this);
        Stats.SetBaseValue(StatKey.BossGuildDeathTime, DeathTime + 1);
        Stats.CalculateStats();
        if (Lives.Get(DeathTime) is not { } life)
            return;

        GetEnemyStat(Object.TemplateId, life.Level, Stats);
        Stats.SetBaseValue(StatKey.BossGuildLevel, life.Skin);
        Stats.CalculateStats();
        HealthHandler?.SetMaxHealth((int)GetStatValue(StatKey.Hp));
    }

    /// <summary>Replaces what the levels have added to damage and health by the growth of another level.</summary>
    private void GetEnemyStat(string id, int enemyLevel, IStatGroup stats)
    {
        EnemyEntity row = DataManager.Base.Enemy.Require(id);
        Replace(StatKey.Dmg, row.DmgGrown);
        Replace(StatKey.Hp, row.HpGrown);

        void Replace(StatKey stat, float growth)
        {
            stats.GetStat(stat)?.ClearModifiers();
            stats.AddModifier(stat, new StatModifier(EStatMod.Flat, growth * enemyLevel), this);
        }
    }
}
