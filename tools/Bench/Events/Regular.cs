/*
 * Plays an account through 90 visits and records which rewards were paid twice and which dates
 * turned wrongly. Live drives it: a visit adds progress in Advance, broadcasts the actions of
 * Doings, collects twice and then sleeps until the next visit. The claims go through Book, which
 * fills paid, Faults and Income, while Sleep compares the state after the date change with what it
 * worked out beforehand. The field day is shared by these methods and counts visits, not calendar
 * days, since one sleep can last for weeks.
 */
using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Play;

namespace Bench.Events;

/// <summary>
/// A player who buys nothing and collects everything, on 90 days with gaps of up to three weeks. Each date change happens
/// under an open screen, and now and then his save is restored from a copy.
/// </summary>
internal sealed class Regular : IDisposable
{
    public const int Days = 90;
    public const int DaysOfCampaign = 36;

    /// <summary>Takes the account to about level 80 in the days of the campaign.</summary>
    private const int ExpPerDay = 13_000;

    private const int Worlds = 11;
    private const int LastHeroLevel = 200;
    private const int LastGunLevel = 60;

    private static readonly Func<Panel>[] Screens =
    [
        static () => PanelManager.Open<UIBattlePassPanel>(),
        static () => PanelManager.Open<UISevenDaysLoginPanel>(),
        static () => PanelManager.Open<UISevenDaysLoginBundlePanel>(),
        static () => PanelManager.Open<UILuckyWheelPanel>(),
        static () => PanelManager.Open<UILuckyWheelMissionPanel>(),
        static () => PanelManager.Open<UILuckyWheelShopBundlePanel>(),
        static () => PanelManager.Open<UIQuestPanel>(),
    ];

    private static readonly (EventKey Action, int Times)[] Doings =
    [
        (EventKey.Action_PlayDungeon, 3), (EventKey.Action_PlayDungeonGold, 1), (EventKey.Action_PlayDungeonScroll, 1), (EventKey.Action_PlayDungeonStone, 1),
        (EventKey.Action_OpenSilverChest, 2), (EventKey.Action_ClaimBuff, 25), (EventKey.Action_UpgradeTalent, 3),
        (EventKey.Action_UpgradeEquipment, 1), (EventKey.Action_OpenGoldenChest, 1), (EventKey.Action_OpenHeroChest, 2),
    ];

    private readonly Host host = Startup.Start();
    /// <summary>
    /// Holds source and reward of everything paid so far. It lives outside the save, so restoring a
    /// save does not make it forget, and a reward that comes back that way is noticed.
    /// </summary>
    private readonly HashSet<string> paid = [];
    private int day;
    /// <summary>
    /// Counts the worlds already cleared and only grows, so Advance passes each world once.
    /// </summary>
    private int worldsWon;

    public Regular()
    {
        Scenes.Current.Add(PanelManager.CreateCanvas());
        host.Get<Architecture>().StartServices();
        Array.ForEach([EFeature.BattlePass, EFeature.LuckyWheel], DataManager.Save.ButtonFeature.Unlock);
    }

    /// <summary>Rewards that came twice, and days or seasons that did not turn exactly once.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>By source, over the days of the campaign.</summary>
    public Dictionary<(string Source, EResource Resource), double> Income { get; } = [];

    private BattlePassService Pass => host.Get<BattlePassService>();

    private SevenDaysLoginService Login => host.Get<SevenDaysLoginService>();

    private LuckyWheelService Wheel => host.Get<LuckyWheelService>();

    public void Live()
    {
        for (day = 0; day < Days; day++)
        {
            Pass.AddExp(ExpPerDay);
            Advance();
            foreach (EventKey action in Doings.SelectMany(static doing => Enumerable.Repeat(doing.Action, doing.Times)))
                Messenger.Broadcast(action);

            Collect();
            // True on visits 9, 19, 29 and so on. The restore stands between two collections, so a
            // claim that was lost in the copy would be paid again by the second one and show up as
            // a fault.
            if (day % 10 == 9)
                DataManager.Save.Restore(DataManager.Save.Capture()!);
            Collect();
            // Long gaps begin after the campaign, at visits 42, 48, 54 and so on up to 84, so they
            // do not disturb the income, which is averaged over the campaign alone.
            Sleep(day > DaysOfCampaign && day % 6 == 0 ? Dice.Range(2, 22) : 1);
        }
    }

    public void Dispose() => host.Dispose();

    /// <summary>Moves account, hero, gun and campaign on by one day's share of the way.</summary>
    private void Advance()
    {
        // Runs from 1/36 on the first visit to 1 on visit 35 and stays there. The casts below
        // round down: the first visit gives hero level 200 / 36 = 5 and gun level 60 / 36 = 1.
        double share = Math.Min(1, (day + 1.0) / DaysOfCampaign);
        DataManager.Save.User.AddExp(ExpPerDay);
        HeadlessGame.SetHeroLevel((int)(share * LastHeroLevel));
        Messenger.Broadcast(EventKey.Action_UpgradeHeroLevel);
        DataManager.Save.Inventory.Saves[0].Level = (int)(share * LastGunLevel);
        DataManager.Save.Inventory.Save();

        // Catches up with the share: 11 * 3 / 36 is still below 1, so the first world falls on the
        // fourth visit. The message takes the world counted from 1, the table the index from 0,
        // and a world without an entry has no milestones.
        for (; worldsWon < (int)(share * Worlds); worldsWon++)
        {
            Messenger.Broadcast(EventKey.Action_ClearNewDungeon, worldsWon + 1);
            foreach (DungeonWorldStageEntity milestone in DataManager.Base.DungeonWorld.Get(worldsWon)?.Stages ?? [])
                Book("milestones", $"{worldsWon} {milestone.Stage}", milestone.Reward);
        }
    }

    private void CollectGoals()
    {
        QuestService quests = host.Get<QuestService>();
        // A received quest books an empty list, which guards against a second payment but adds no
        // income; null means that nothing was received. The visit is part of the name because the
        // same quest may pay again on the next one.
        foreach (DailyQuestEntity quest in host.Get<DailyQuestTable>().Rows)
            Book("quests", $"{day} {quest.Type}", quests.ReceiveMission(quest.Id, quests.Day) ? [] : null);
        foreach (DailyQuestProgressEntity chest in host.Get<DailyQuestProgressTable>().Rows)
            Book("quests", $"{day} chest {chest.Id}", quests.ReceiveMilestone(chest.Id));
        foreach (AchievementStageEntity stage in host.Get<AchievementQuestTable>().Rows.SelectMany(static row => row.Achievements))
            Book("achievements", $"{stage.Type} {stage.Index}", host.Get<AchievementService>().ReceiveAchievement(stage.Type, stage.Index) ? [stage.Reward] : null);
    }

    private void Collect()
    {
        CollectGoals();
        foreach (BattlePassEntity row in host.Get<BattlePassTable>().Rows)
            Book("pass", $"{Pass.Season} {row.Level}", Pass.ClaimBattlePass(row.Level, EBattlePass.Free));
        // The name holds just the visit, so two stones claimed in one visit count as a fault.
        foreach (SevenDaysLoginEntity stone in Login.RewardSeason)
            Book("login week", $"{day}", Login.Claim(stone));
        Book("free gifts", $"week {day}", Login.ClaimBundleLogin());
        Book("free gifts", $"wheel {day}", Wheel.ClaimBundleLogin());

        // The season's end is part of the names below, which lets a mission or a row of turns pay
        // once more in the next season.
        DateTime season = Wheel.TimeEndSeason;
        foreach (LuckyWheelMissionStage stage in host.Get<LuckyWheelMissionTable>().Rows.SelectMany(static mission => mission.Stages))
            Book("wheel", $"{season} {stage.Mission} {stage.Id}", host.Get<LuckyWheelMissionService>().Claim(stage, season));
        // Spins until the service returns null. The counter is read after the spin and alone names
        // the turn, so a value that appeared twice would be reported.
        while (Wheel.Spin(1) is { } spin)
            Book("wheel", $"turn {host.Get<LuckyWheelSave>().CurrentSpined}", spin.Loot);
        foreach (LuckyWheelCumulativeEntity row in host.Get<LuckyWheelCumulativeTable>().Rows)
            Book("wheel", $"{season} turns {row.Id}", Wheel.ClaimCumulative(row));
    }

    private void Book(string source, string reward, List<LootParams>? loot)
    {
        if (loot == null)
            return;
        // Add returns false when the name is already there. The repeated loot is still added to
        // the income below if the campaign is running.
        if (!paid.Add($"{source} {reward}"))
            Faults.Add($"day {day}: {source} paid {reward} twice");

        foreach (ResourceData amount in loot.Where(_ => day < DaysOfCampaign).Select(static one => one.Data).OfType<ResourceData>())
            Income[(source, amount.Resource)] = Income.GetValueOrDefault((source, amount.Resource)) + amount.Value;
    }

    private void Sleep(int days)
    {
        // The remainder by 8 comes first: visits 0 to 6 open the seven screens in order, visit 7
        // gives 7 % 7 = 0, the first again, and visit 8 starts the row over.
        Panel screen = Screens[day % 8 % Screens.Length]();
        DateTime morning = UtcClock.Now.AddDays(days).AddSeconds(1);
        LuckyWheelSave wheel = host.Get<LuckyWheelSave>();
        (int, int, int, bool) expected = (
            Pass.Season + (morning > Pass.TimeEnd ? 1 : 0),
            (wheel.CurrentSeason + (morning >= wheel.TimeEndSeason ? 1 : 0)) % LuckyWheelTable.Fields,
            (day + 1) % SevenDaysLoginTable.Days,
            true);

        UtcClock.Set(morning);
        host.Run(1.5);
        if ((Pass.Season, wheel.CurrentSeason, Login.CurrentDay, Login.CanClaim) is var found && found != expected)
            Faults.Add($"day {day}: pass, wheel and login stand at {found}, not {expected}");
        // Progress 1 means that the login was counted once in the new day: 0 would be a missed
        // reset or login, 2 a double one.
        if (host.Get<DailyQuestSaves>() is var quests && (quests.Medal, quests.FindMission(EMissionDaily.Login)!.Progress) != (0, 1))
            Faults.Add($"day {day}: the quests did not begin anew exactly once");
        screen.Deactivate();
    }
}
