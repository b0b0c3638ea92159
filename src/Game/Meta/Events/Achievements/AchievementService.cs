using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;

namespace Game.Meta;

/// <summary>Follows the player's actions for the achievements, and pays their stages in order.</summary>
public sealed class AchievementService(AchievementQuestTable table, AchievementQuestSaves save, UserSave user, InventorySave inventory, PlayerContext player) : Service
{
    private readonly Dictionary<EAchievement, AchievementQuestEntity> playable = table.Playable.ToDictionary(static row => row.Type);

    /// <summary>The hero that the achievement asks for, or none.</summary>
    public static EHero HeroOf(EAchievement kind) => kind is >= EAchievement.OwnHeroPoison and <= EAchievement.OwnHeroEvil ? (EHero)kind : EHero.None;

    public override void OnInit()
    {
        Listen(EventKey.Action_ClearNewDungeon, number => save.SetProgress(EAchievement.ClearDungeon, number));
        Listen(EventKey.Action_UnlockHero, OnUnlockHero);
        Listen(EventKey.Action_UpgradeHeroLevel, () => save.SetProgress(EAchievement.HeroLevel, user.GetMaxLevelHero()));
        Listen(EventKey.Action_UpgradeEquipment, () => save.SetProgress(EAchievement.UpgradeEquipmentLevel, inventory.Saves.Max(static item => (int?)item.Level) ?? 0));
        Listen(EventKey.Action_IdleResourceClaim, (resource, amount) => save.IncreaseProgress(EAchievement.IdleGold, resource == EResource.Gold ? amount : 0));
        player.LevelChanged += (_, _) => FollowLevel();
        player.Initialized += FollowLevel;
        Count(EventKey.Action_WatchAds, EAchievement.WatchAds);
        Count(EventKey.Action_OpenSilverChest, EAchievement.OpenChestSilver);
        Count(EventKey.Action_OpenGoldenChest, EAchievement.OpenChestGolden);
        Count(EventKey.Action_OpenHeroChest, EAchievement.OpenChestHero);
        Count(EventKey.Action_PlayDungeonGold, EAchievement.PlayDungeonEventGold);
        Count(EventKey.Action_PlayDungeonScroll, EAchievement.PlayDungeonEventScroll);
        Count(EventKey.Action_PlayDungeonStone, EAchievement.PlayDungeonEventStone);
    }

    public override void OnStart() => FollowLevel();

    public long ProgressOf(EAchievement kind) => save.GetSave(kind)?.Progress ?? 0;

    /// <summary>How many stages were claimed, which is also the index of the next.</summary>
    public int ReceivedOf(EAchievement kind) => save.GetSave(kind)?.Received ?? 0;

    public bool IsLootAll(EAchievement kind) => ReceivedOf(kind) >= table.Get(kind)?.Achievements.Count;

    public bool CanReceive(EAchievement kind) =>
        playable.TryGetValue(kind, out AchievementQuestEntity? row) && !IsLootAll(kind) && ProgressOf(kind) >= row.GetStage(ReceivedOf(kind)).Target;

    public bool CanReceive()
    {
        foreach (EAchievement kind in playable.Keys)
        {
            if (CanReceive(kind))
                return true;
        }

        return false;
    }

    /// <summary>Pays the stage if it is the next one and was reached.</summary>
    public bool ReceiveAchievement(EAchievement kind, int index)
    {
        if (index != ReceivedOf(kind) || !CanReceive(kind))
            return false;

        save.Saves[kind].Received++;
        save.Save();
        Rewards.Grant(playable[kind].GetStage(index).Reward);
        return true;
    }

    private void Count(EventKey action, EAchievement kind) => Listen(action, () => save.IncreaseProgress(kind));

    private void OnUnlockHero(EHero hero)
    {
        if (HeroOf((EAchievement)hero) != EHero.None)
            save.IncreaseProgress((EAchievement)hero);
    }

    private void FollowLevel() => save.SetProgress(EAchievement.AccountLevel, player.PlayerData.ExpHandler.CurrentLevel);
}
