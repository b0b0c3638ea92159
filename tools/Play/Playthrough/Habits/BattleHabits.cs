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
        foreach (EDungeonEvent type in dungeons.Events.Where(type => dungeons.SaveOf(type).FreeLeftDay > 0).ToArray())
        {
            if (visit.Menus.Open<UIGameEventPanel>("ButtonDungeonEvent") is { } doors && visit.Menus.Enter<UIDungeonEventPanel>(doors, "ButtonDoorDaily") is { } screen)
                visit.Fight(screen, $"ButtonPlayFree{type}");
        }
    }
}

/// <summary>Plays three floors a day. The five cards are picked once and kept.</summary>
internal sealed class TowerHabit() : Habit("tower")
{
    private const int FloorsADay = 3;

    public override bool IsDue(Visit visit) => DataManager.Save.ButtonFeature.IsUnlock(EFeature.DungeonEvent) && visit.CountToday(this) == 0;

    public override void Do(Visit visit)
    {
        for (int floor = 0; floor < FloorsADay; floor++)
        {
            if (visit.Menus.Open<UIGameEventPanel>("ButtonDungeonEvent") is not { } doors
                || visit.Menus.Enter<UITowerPanel>(doors, "ButtonDoorTower") is not { } tower
                || visit.Menus.Enter<UITowerStageDetailPanel>(tower, "ButtonPresentFloor") is not { } detail)
                return;

            if (visit.Host.Get<TowerService>().CanPick && visit.Menus.Enter<UITowerPreBuffChoicePanel>(detail, "ButtonSelectBuff") is { } choice)
                visit.Game.Await("five cards", () => choice.IsGone, PickFirst);
            visit.Fight(detail, "ButtonPlayFloor");
        }

        bool PickFirst()
        {
            visit.Game.Hands.Tap(Key.Digit1);
            return true;
        }
    }
}
