/*
 * Registers the parts of the tower mode with the game: tables, templates, save, service, the door
 * that opens its panel, and cheats if the host has them. Templates are stored as functions, so the
 * controller and signs are made only when something asks for them by key.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The tower: fifty floors with a rule each, played with five cards that are picked beforehand.</summary>
public sealed class TowerFeature : Feature
{
    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<TowerChallengeTable>();
        tables.Add<TowerDungeonTable>();
        tables.Add<TowerGrowthTable>();
    }

    public override void AddTemplates(Templates templates)
    {
        templates.Add("GameMode/Tower_GameController", CreateController);
        AddIcon<UITowerIconNormalStageChallenge>(EChallenge.Normal);
        AddIcon<UITowerIconOneHealthStageChallenge>(EChallenge.OneHealth);
        AddIcon<UITowerIconTimeStageChallenge>(EChallenge.Time);
        AddIcon<UITowerIconPersistentStageChallenge>(EChallenge.Persistent);
        AddIcon<UITowerIconBossStageChallenge>(EChallenge.Boss);

        // UITowerSign formats the same pattern with the challenge to find its sign. A new kind
        // therefore needs a line above, or its sign has no template.
        void AddIcon<T>(EChallenge kind) where T : UITowerBaseIconChallenge, new() =>
            templates.Add(string.Format(AddressableName.TowerIconChallenge, kind), static () => new T());
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<TowerGameSaves>();

    public override void AddServices(Architecture services) => services.Register<TowerService>();

    public override void Connect(Host host)
    {
        host.Get<GameEventDoors>().Add(new GameEventDoor("Tower", "Tower/door", static () => PanelManager.Open<UITowerPanel>()));
        // Cheats are optional; the door is added before this return, so it exists either way.
        if (host.Find<Cheats>() is not { } cheats)
            return;

        cheats.Add(140, "TowerMode(DEV)", () => host.Get<TowerService>().Start(floor: 0));
        cheats.Add(150, "TowerMode(UI)", static () => PanelManager.Open<UITowerPanel>());
        cheats.Add<UITowerPanel>(_ => host.Create<UICheatTower>());
    }

    /// <summary>
    /// Services and tables are fetched when a controller is created, not when the template is
    /// registered.
    /// </summary>
    private static SceneObject CreateController()
    {
        Host host = Host.Current;
        return BaseGameplayController.Create(
            new TowerGameController(host.Get<TowerService>(), host.Get<TowerDungeonTable>(), host.Get<TowerGrowthTable>()) { GameModeData = TowerWorld.ModeData });
    }
}
