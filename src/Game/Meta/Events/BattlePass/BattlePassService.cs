using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The rules of the battle pass: experience, claims in the order of the levels, and the premium track with its perks.</summary>
public sealed class BattlePassService(BattlePassTable table, BattlePassSaves save, ButtonFeatureSave features, NotifyQueueService popups) : Service, IBattlePass
{
    public int Level => table.LevelAt(save.Exp);

    public int Season => save.Season;

    public DateTime TimeEnd => save.TimeEnd;

    public bool IsRunning => save.IsRunning;

    public bool IsPremium => save.ActivePremium;

    public long ExpInLevel => save.Exp - table.ExpOf(Level);

    /// <summary>From this level to the next; 0 at the top.</summary>
    public long ExpOfLevel => table.ExpOf(Level + 1) - table.ExpOf(Level);

    public float ProgressExp => ExpOfLevel is var span and > 0 ? (float)ExpInLevel / span : 1;

    public float GetExtraFragmentDrop => IsPremium ? 1 : 0;

    public float GetExtraStoneDrop => IsPremium ? 1 : 0;

    public bool HasNotify => FirstClaimable(EBattlePass.Free) != null || FirstClaimable(EBattlePass.Premium) != null;

    public static LootParams DailyReward => LootParams.Of(EResource.ReviveCard, 1);

    public override void OnUpdate() => save.ResetBattlePass();

    public void AddExp(long exp)
    {
        if (!table.HasSeason || !features.IsUnlock(EFeature.BattlePass))
            return;

        save.ResetBattlePass();
        int before = Level;
        save.Exp = Math.Max(save.Exp + exp, 0);
        save.Save();
        if (Level > before)
            OnLevelChange(before, Level);
    }

    public EPrizeState StateOf(int level, EBattlePass track) =>
        save.IsClaimed(level, track) ? EPrizeState.Claimed
        : level <= Level && (track == EBattlePass.Free || IsPremium) ? EPrizeState.Ready
        : EPrizeState.Ahead;

    /// <summary>The level to which the screen scrolls at first: the first with a free reward to claim, otherwise 1.</summary>
    public int GetLevelClaimable() => FirstClaimable(EBattlePass.Free) ?? 1;

    /// <summary>Null unless the reward is the next one of its track, and reached.</summary>
    public List<LootParams>? ClaimBattlePass(int level, EBattlePass track)
    {
        save.ResetBattlePass();
        if (FirstClaimable(track) != level || table.Get(level) is not { } row)
            return null;

        save.BuyBattlePass(row, track);
        return Rewards.Grant(row.RewardOf(track));
    }

    /// <summary>Opens the premium track of the season that runs now, and pays the first daily reward.</summary>
    public List<LootParams> BuyPremium()
    {
        save.ResetBattlePass();
        if (!save.IsRunning)
            save.ActiveBattlePass();
        (save.ActivePremium, save.CanClaimPremium) = (true, false);
        save.Save();
        List<LootParams> loot = Rewards.Grant(DailyReward);
        Messenger.Broadcast(EventKey.BuyPremiumBattlePass);
        return loot;
    }

    /// <summary>Null when no daily reward is waiting.</summary>
    public List<LootParams>? ClaimPremiumDaily()
    {
        if (!IsPremium || !save.CanClaimPremium)
            return null;

        save.CanClaimPremium = false;
        save.Save();
        return Rewards.Grant(DailyReward);
    }

    private void OnLevelChange(int oldLevel, int newLevel)
    {
        if (oldLevel == 0)
            save.ActiveBattlePass();
        popups.EnQueue(new NotifyQueueBattlePassLevelUp(this, newLevel));
    }

    private int? FirstClaimable(EBattlePass track)
    {
        int reached = track == EBattlePass.Free || IsPremium ? Level : 0;
        for (int level = 1; level <= reached; level++)
        {
            if (!save.IsClaimed(level, track))
                return level;
        }

        return null;
    }
}
