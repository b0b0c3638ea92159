/*
 * Registers what the damage test needs: the straw figure, the controller, the map and the enemy.
 * The keys use the constants that DummyGameController puts into its room, so the room finds its
 * map and enemy by them.
 */
using Game.Battle;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The damage test against a straw figure. Only the cheat list leads to it.</summary>
public sealed class DummyFeature : Feature
{
    public override void AddFigures() => PropFigures.All.Add(DummyActor.Id, StrawFigure.Create);

    public override void AddTemplates(Templates templates)
    {
        templates.Add(
            "GameMode/Dummy_GameController",
            static () => BaseGameplayController.Create(new DummyGameController { GameModeData = new GameModeData(GameMode.Dummy) }));
        templates.Add($"Map/{DummyGameController.Map}", static () => MapBuilder.Build(MapFiles.Get("StrawYard")));
        templates.Add($"Enemy/{DummyActor.Id}", DummyActor.Create);
    }

    /// <summary>
    /// Without a Cheats object in the host, no entry is added.
    /// </summary>
    public override void Connect(Host host) =>
        host.Find<Cheats>()?.Add(130, "Dummy(DEV)", static () => LevelStarter.Instance.StartLevel(GameMode.Dummy, 0));
}
