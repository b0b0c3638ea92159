/*
 * Works through the reward screens of a headless player: quest board, login week, battle pass and
 * lucky wheel. The board habits share BoardHabit.Do, which opens the board, selects a tab and
 * hands over to Use; the others get their open screen from DotHabit and override Use alone. What
 * is ready is asked of the game's services, tables and saves, while the claiming goes through
 * visit.Menus, whose presses also answer pop-ups. Buttons are found by name, so the names built
 * here from ids, levels and days must match those on the screens.
 */
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Play;

/// <summary>Claims everything on one tab of the quest board.</summary>
internal abstract class BoardHabit(string name, string tab) : Habit(name)
{
    public override void Do(Visit visit)
    {
        // Open goes home first and gives null when the button is missing or locked, which ends the
        // visit without an error.
        if (visit.Menus.Open<UIQuestPanel>("ButtonQuest") is not { } board)
            return;

        // The tab has to come before Use, because Menus finds only buttons that are seen and
        // usable.
        visit.Menus.Press(board, tab);
        Use(visit, board);
    }

    /// <summary>
    /// Matches by prefix and searches afresh after each press; Menus.PressAll stops after 50
    /// presses at the latest.
    /// </summary>
    protected virtual void Use(Visit visit, UIQuestPanel board) => visit.Menus.PressAll(board, "ButtonClaim");
}

internal sealed class QuestHabit() : BoardHabit("quests", "TabDaily")
{
    public override bool IsDue(Visit visit) => visit.Host.Get<QuestService>().CanReceive();

    protected override void Use(Visit visit, UIQuestPanel board)
    {
        base.Use(visit, board);
        visit.WatchAd(board, "ButtonAdWatchAds");
        QuestService quests = visit.Host.Get<QuestService>();
        // The filter is lazy and tests a chest only when the loop reaches it, so it counts the
        // progress from the claims and the ad above.
        foreach (DailyQuestProgressEntity chest in visit.Host.Get<DailyQuestProgressTable>().Rows.Where(chest => quests.CanReceiveMilestone(chest.Id)))
            visit.Menus.Press(board, $"ButtonChest{chest.Id}");
    }
}

internal sealed class AchievementHabit() : BoardHabit("achievements", "TabAchievements")
{
    public override bool IsDue(Visit visit) => visit.Host.Get<AchievementService>().CanReceive();
}

internal sealed class MilestoneHabit() : BoardHabit("milestones", "TabWorlds")
{
    public override bool IsDue(Visit visit) => WaitingWorlds().Any();

    protected override void Use(Visit visit, UIQuestPanel board)
    {
        // A fixed copy, because the query reads the saves while it runs and claiming changes them.
        foreach (int world in WaitingWorlds().ToArray())
        {
            visit.Menus.Press(board, $"ButtonWorld{world}");
            visit.Menus.PressAll(board, "ButtonClaim");
        }
    }

    /// <summary>
    /// A world waits as long as at least one of its stages is reached but not claimed.
    /// </summary>
    private static IEnumerable<int> WaitingWorlds()
    {
        DungeonSave progress = DataManager.Save.Dungeon;
        return DataManager.Base.DungeonWorld.Rows.Select(static world => world.Dungeon)
            .Where(world => DataManager.Save.DungeonWorld.StagesOf(world).Exists(stage => !stage.IsClaimed && stage.IsReached(progress)));
    }
}

internal sealed class LoginWeekHabit() : DotHabit<UISevenDaysLoginPanel>("login week", "ButtonSevenDaysLogin")
{
    protected override void Use(Visit visit, UISevenDaysLoginPanel screen)
    {
        SevenDaysLoginService login = visit.Host.Get<SevenDaysLoginService>();
        // CurrentDay counts from 0 and the buttons from 1, so day 0 is claimed with ButtonDay1.
        if (login.CanClaim)
            visit.Menus.Press(screen, $"ButtonDay{login.CurrentDay + 1}");
        if (visit.Menus.Enter<UISevenDaysLoginBundlePanel>(screen, "ButtonBundles") is { } bundles)
            visit.Menus.Press(bundles, "ButtonGift");
    }
}

internal sealed class PassHabit() : DotHabit<UIBattlePassPanel>("pass", "ButtonBattlePass")
{
    protected override void Use(Visit visit, UIBattlePassPanel screen)
    {
        BattlePassService pass = visit.Host.Get<BattlePassService>();
        // The enum value prints as its name: level 3 of the free track is ButtonFree3.
        foreach (int level in visit.Host.Get<BattlePassTable>().Rows.Select(static row => row.Level).Where(level => pass.StateOf(level, EBattlePass.Free) == EPrizeState.Ready))
            visit.Menus.Press(screen, $"Button{EBattlePass.Free}{level}");
    }
}

/// <summary>Claims the missions and the free gift, and turns the wheel for every key.</summary>
internal sealed class WheelHabit() : DotHabit<UILuckyWheelPanel>("wheel", "ButtonLuckyWheel")
{
    protected override void Use(Visit visit, UILuckyWheelPanel screen)
    {
        if (visit.Menus.Enter<UILuckyWheelMissionPanel>(screen, "ButtonMissions") is { } missions)
            visit.Menus.PressAll(missions, "ButtonClaim");
        visit.Menus.Return(screen);
        if (visit.Menus.Enter<UILuckyWheelShopBundlePanel>(screen, "ButtonBundles") is { } bundles)
            visit.Menus.Press(bundles, "ButtonGift");

        // Keys are read again before each press: 23 keys give two tens and then three singles, if
        // a turn takes one key. A failed press ends the loop, which could otherwise run on with
        // keys left.
        while (visit.Wallet.GetResource(EResource.WindKey) is >= 1 and var keys && visit.Menus.Press(screen, keys >= 10 ? "ButtonSpin10" : "ButtonSpin1"))
        {
            visit.Menus.Press(screen, "ButtonSkip");
            visit.Host.RunUntil(() => !screen.IsSpinning, atMost: 60);
        }

        LuckyWheelService wheel = visit.Host.Get<LuckyWheelService>();
        // Comes after the spins, so that the totals they reach are already Ready.
        foreach (LuckyWheelCumulativeEntity prize in visit.Host.Get<LuckyWheelCumulativeTable>().Rows.Where(prize => wheel.StateOf(prize) == EPrizeState.Ready))
            visit.Menus.Press(screen, $"ButtonTurns{prize.Target}");
    }
}
