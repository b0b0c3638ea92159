/*
 * Plays the daily battles behind the event button: the free plays of the resource dungeons and a
 * few tower floors. Both habits go from the home button through a door to a screen, whose play
 * button they hand to Visit.Fight. If a panel does not open, that battle is left out without an
 * error.
 */
using Game.Data;
using Game.Modes;

namespace Play;

/// <summary>Uses the day's free play of each resource dungeon.</summary>
internal sealed class ResourceDungeonHabit() : Habit("resource dungeons")
{
    public override bool IsDue(Visit visit) => DataManager.Save.ButtonFeature.IsUnlock(EFeature.DungeonEvent) && visit.Host.Get<DungeonEventService>().HasFreePlay;

    public override void Do(Visit visit)
    {
        DungeonEventService dungeons = visit.Host.Get<DungeonEventService>();
        // The list is fixed before the first fight, so that a changed count cannot alter it
        // midway. Each type is fought once per call, even with 2 plays left.
        foreach (EDungeonEvent type in dungeons.Events.Where(type => dungeons.SaveOf(type).FreeLeftDay > 0).ToArray())
        {
            if (visit.Menus.Open<UIGameEventPanel>("ButtonDungeonEvent") is { } doors && visit.Menus.Enter<UIDungeonEventPanel>(doors, "ButtonDoorDaily") is { } screen)
                visit.Fight(screen, $"ButtonPlayFree{type}");
        }
    }
}

/// <summary>Plays three floors a day. After a defeat it is the floor below, which pays again. The five cards are picked once and kept.</summary>
internal sealed class TowerHabit() : Habit("tower")
{
    private const int FloorsADay = 3;

    public override bool IsDue(Visit visit) => DataManager.Save.ButtonFeature.IsUnlock(EFeature.DungeonEvent) && visit.CountToday(this) == 0;

    public override void Do(Visit visit)
    {
        bool hasLost = false;
        // One loss lasts for the rest of these floors. A floor that could not be opened gives
        // null, which counts as a loss too.
        for (int i = 0; i < FloorsADay; i++)
            hasLost |= Play(visit, hasLost)?.End != ERunEnd.Won;
    }

    private static RunReport? Play(Visit visit, bool isCareful)
    {
        TowerService tower = visit.Host.Get<TowerService>();
        if (visit.Menus.Open<UIGameEventPanel>("ButtonDungeonEvent") is not { } doors || visit.Menus.Enter<UITowerPanel>(doors, "ButtonDoorTower") is not { } climb)
            return null;

        // After a loss, present floor 5 gives 4, while floor 0 stays 0.
        int floor = Math.Max(tower.PresentFloor - (isCareful ? 1 : 0), 0);
        if (visit.Menus.Enter<UITowerStageDetailPanel>(climb, button => button.Name == "ButtonFloor" && button.FindAbove<UITowerFloorItem>()?.Stage == floor) is not { } detail)
            return null;

        if (tower.CanPick && visit.Menus.Enter<UITowerPreBuffChoicePanel>(detail, "ButtonSelectBuff") is { } choice)
            visit.Game.Await("five cards", () => choice.IsGone, PickFirst);
        return visit.Fight(detail, "ButtonPlayFloor");

        bool PickFirst()
        {
            visit.Game.Hands.Tap(Key.Digit1);
            return true;
        }
    }
}
