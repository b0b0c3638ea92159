using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;

namespace Game.Meta;

/// <summary>Counts the player's actions for the daily quests, and pays their medals and chests.</summary>
public sealed class QuestService(DailyQuestTable table, DailyQuestProgressTable chests, DailyQuestSaves save) : Service
{
    public int Medal => save.Medal;

    /// <summary>Changes with every new day, so that a claim from an earlier day can be refused.</summary>
    public int Day { get; private set; }

    public override void OnInit()
    {
        Listen(EventKey.Action_LoginNewDay, () => Day++);
        Count(EventKey.Action_LoginNewDay, EMissionDaily.Login);
        Count(EventKey.Action_PlayDungeon, EMissionDaily.PlayDungeon);
        Count(EventKey.Action_PlayDungeonGold, EMissionDaily.PlayDungeonGold);
        Count(EventKey.Action_PlayDungeonScroll, EMissionDaily.PlayDungeonScroll);
        Count(EventKey.Action_PlayDungeonStone, EMissionDaily.PlayDungeonStone);
        Count(EventKey.Action_WatchAds, EMissionDaily.WatchAds);
        Count(EventKey.Action_UpgradeEquipment, EMissionDaily.UpgradeEquipment);
        Count(EventKey.Action_OpenSilverChest, EMissionDaily.OpenChestSilver);
        Count(EventKey.Action_OpenGoldenChest, EMissionDaily.OpenChestGolden);
        Count(EventKey.Action_OpenHeroChest, EMissionDaily.OpenChestHero);
    }

    public override void OnStart() => IncreaseProgress(EMissionDaily.Login);

    public void IncreaseProgress(EMissionDaily kind)
    {
        if (save.FindMission(kind) is not { } quest)
            return;

        quest.Progress++;
        save.Save();
    }

    public DailyQuestSave? GetSave(int id) => save.Saves.GetValueOrDefault(id);

    public bool IsReceiveMission(int id) => GetSave(id) is { Received: true };

    public bool CanReceive(int id) => GetSave(id) is { Received: false } quest && quest.Progress >= table.Get(id)?.Target;

    /// <summary>Adds the quest's medals, unless it is not claimable or the day is over.</summary>
    public bool ReceiveMission(int id, int day)
    {
        if (day != Day || !CanReceive(id))
            return false;

        save.Saves[id].Received = true;
        save.Medal += table.Require(id).Score;
        save.Save();
        Messenger.Broadcast(EventKey.ClaimQuest);
        return true;
    }

    public bool IsReceiveMilestone(int id) => save.Milestones.GetValueOrDefault(id);

    public bool CanReceiveMilestone(int id) => Medal >= chests.Get(id)?.Milestone && !IsReceiveMilestone(id);

    /// <summary>Returns what was credited, or null when the chest is not claimable.</summary>
    public List<LootParams>? ReceiveMilestone(int id)
    {
        if (!CanReceiveMilestone(id))
            return null;

        save.Milestones[id] = true;
        save.Save();
        return Rewards.Grant(chests.Require(id).Reward);
    }

    /// <summary>Whether a quest or a chest can be claimed.</summary>
    public bool CanReceive()
    {
        foreach (int id in chests.Dictionary.Keys)
        {
            if (CanReceiveMilestone(id))
                return true;
        }

        foreach (int id in save.Saves.Keys)
        {
            if (CanReceive(id))
                return true;
        }

        return false;
    }

    private void Count(EventKey action, EMissionDaily kind) => Listen(action, () => IncreaseProgress(kind));
}
