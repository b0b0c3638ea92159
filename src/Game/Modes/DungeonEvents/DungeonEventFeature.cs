/*
 * Plugs the resource dungeons into the game by registering the battle's template, the saved
 * records, the service that starts plays and the ways in. The home button leads to the choice of
 * events, and the door there opens the panel with the dungeons' cards. Button and door take their
 * news from the same condition, so they agree on whether a free play is waiting.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The three resource dungeons, and the choice of events that leads to them.</summary>
public sealed class DungeonEventFeature : Feature
{
    public override void AddTemplates(Templates templates) => templates.Add(
        "GameMode/DungeonEvent_GameController",
        static () => BaseGameplayController.Create(new DungeonEventGameController { GameModeData = EventWorlds.ModeData }, new DungeonEventEnemySpawnHandler()));

    public override void AddDependencies(Host host) => host.Add<GameEventDoors>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<DungeonEventSaves>();

    public override void AddServices(Architecture services) => services.Register<DungeonEventService>();

    public override void Connect(Host host)
    {
        host.Get<HomeButtons>().Add(EHomePlace.BottomRight, 30, UIButtonDungeonEvent.Create);
        host.Get<GameEventDoors>().Add(new GameEventDoor("Daily", "DungeonEvent/door", static () => PanelManager.Open<UIDungeonEventPanel>())
        {
            News = static () => new DungeonEventNotifyCondition(),
        });
        // Without a cheat registry nothing is added, so the feature also works where cheats are
        // absent.
        host.Find<Cheats>()?.Add<UIDungeonEventPanel>(_ => host.Create<UICheatDungeonEventItem>());
    }
}
