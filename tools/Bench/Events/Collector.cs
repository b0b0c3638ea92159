/*
 * Plays the claiming side of the game at random: passes, logins, wheel, quests, achievements and
 * dungeon rewards. Start prepares a player in a save folder, and each Step makes progress, tries
 * some claims and runs one frame. Holdings turns what the player owns into one line of text, and
 * HoldingsAfterRestart does so for a folder opened by a new host, so that the two states can be
 * compared as strings. Random choices come from Dice, and the host gets the seed, so the order of
 * draws is part of what a seed means.
 */
using System.Text.Json;
using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;

namespace Bench.Events;

/// <summary>A player who claims and spins at random. The same seed takes the same steps.</summary>
internal sealed class Collector : IKillablePlayer<Collector>
{
    private readonly Host host;
    /// <summary>
    /// Adds a pause of a millisecond after each step; the steps themselves stay the same.
    /// </summary>
    private bool isPaced;

    private Collector(ulong seed, string folder)
    {
        host = Startup.Start(new HostOptions { Folder = folder, Seed = seed });
        host.Get<Architecture>().StartServices();
        Array.ForEach([EFeature.BattlePass, EFeature.LuckyWheel], DataManager.Save.ButtonFeature.Unlock);
        host.Get<BattlePassService>().BuyPremium();
        Rewards.Grant(LootParams.Of(EResource.WindKey, 5000));
        DataManager.Save.Dungeon.ClearDungeon(0);
        host.Frame();
        // Writes the prepared player out before the first step, so that a restart finds at least
        // this state.
        DataManager.Save.Flush();
    }

    public static Collector Start(ulong seed, string folder, bool isPaced) => new(seed, folder) { isPaced = isPaced };

    public static string HoldingsAfterRestart(string folder)
    {
        using Host restarted = Startup.Start(new HostOptions { Folder = folder });
        // Holdings reads the static DataManager.Save, so it must finish while the restarted host
        // is still open.
        return Holdings();
    }

    /// <summary>Wallet, boxes and all marks, without dates.</summary>
    public static string Holdings()
    {
        DatasaveManager saves = DataManager.Save;
        BattlePassSaves pass = saves.Get<BattlePassSaves>();
        LuckyWheelSave wheel = saves.Get<LuckyWheelSave>();
        // Amounts are sorted by key, so that their order in the dictionary cannot make equal
        // wallets differ. From the pass and the wheel only chosen fields are taken, because their
        // whole sections would bring in other values.
        return string.Join(' ', [
            .. saves.Resources.Resources.Where(static amount => amount.Key is not (EResource.Energy or EResource.Hoek)).OrderBy(static amount => amount.Key).Select(static amount => $"{amount}"),
            JsonSerializer.Serialize(saves.Get<WaitingBoxesSave>()),
            JsonSerializer.Serialize(saves.Get<SevenDaysLoginSaves>()),
            JsonSerializer.Serialize(saves.Get<DailyQuestSaves>()),
            JsonSerializer.Serialize(saves.DungeonWorld),
            .. saves.Get<AchievementQuestSaves>().Saves.Values.Select(static achievement => $"{achievement.Received}"),
            $"{saves.Inventory.Saves.Count}",
            JsonSerializer.Serialize(new { pass.Exp, pass.BattleSave, wheel.CurrentSpined, wheel.CumulativeClaimed, wheel.MissionsSave, wheel.IsClaimBundleLogin }),
        ]);
    }

    public void Step()
    {
        BattlePassService pass = host.Get<BattlePassService>();
        SevenDaysLoginService login = host.Get<SevenDaysLoginService>();
        LuckyWheelService wheel = host.Get<LuckyWheelService>();
        LuckyWheelMissionService missions = host.Get<LuckyWheelMissionService>();
        pass.AddExp(400);
        // Announces an action without playing it, which moves the missions that listen for it.
        Messenger.Broadcast(Dice.Pick([EventKey.Action_Revive, EventKey.Action_PlayDungeon, EventKey.Action_UpgradeTalent]));
        ClaimGoals();
        // Draws one kind of claim a step; numbers without a case of their own go to the wheel. In
        // case 2 each claim is tried only if the one before gave null. The loot itself is dropped,
        // since Holdings reads the result from the saves.
        _ = Dice.Range(0, 8) switch
        {
            0 or 1 => pass.ClaimBattlePass(pass.GetLevelClaimable(), Dice.Pick([EBattlePass.Free, EBattlePass.Premium])),
            2 => login.Claim(login.RewardSeason[login.CurrentDay]) ?? login.ClaimBundleLogin() ?? wheel.ClaimBundleLogin(),
            3 => wheel.ClaimCumulative(Dice.Pick(host.Get<LuckyWheelCumulativeTable>().Rows)),
            4 or 5 => missions.Claim(Dice.Pick([.. missions.CurrentStages]), wheel.TimeEndSeason),
            _ => wheel.Spin(Dice.Chance(0.2f) ? 10 : 1)?.Loot,
        };
        host.Frame();
        if (isPaced)
            Thread.Sleep(1);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Picks goals without asking whether they are reached, so many claims may come to nothing.
    /// Moving or adding a draw here changes all later steps of a seed.
    /// </summary>
    private void ClaimGoals()
    {
        QuestService quests = host.Get<QuestService>();
        AchievementService achievements = host.Get<AchievementService>();
        Messenger.Broadcast(Dice.Pick([EventKey.Action_OpenSilverChest, EventKey.Action_OpenHeroChest, EventKey.Action_PlayDungeonGold, EventKey.Action_PlayDungeonStone]));
        quests.ReceiveMission(Dice.Pick(host.Get<DailyQuestTable>().Rows).Id, quests.Day);
        quests.ReceiveMilestone(Dice.Pick(host.Get<DailyQuestProgressTable>().Rows).Id);
        EAchievement kind = Dice.Pick(host.Get<AchievementQuestTable>().Rows).Type;
        // Asks for the stage that ReceivedOf gives for this kind, so the request follows what was
        // already received instead of being drawn.
        achievements.ReceiveAchievement(kind, achievements.ReceivedOf(kind));
        host.Get<DungeonWorldService>().Claim(0, Dice.Range(1, 31));
    }
}
