using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>Takes a headless game into the tower hall's base and through its raids.</summary>
public static class HallVisits
{
    private const double LongestRaid = 400;

    /// <summary>The raid that is being played; null while a loading screen is up.</summary>
    public static TowerHallGameController? Raid => LevelStarter.Instance is { IsBusy: false, GameController: TowerHallGameController raid } ? raid : null;

    /// <summary>Lets all three buildings stand at a level, finished just now or some hours ago.</summary>
    public static void SetLevels(int level, double hoursAgo = 0)
    {
        TowerHallMapSave map = DataManager.Save.Get<TowerHallMapSave>();
        foreach (BuildingSave building in map.Buildings)
            (building.State, building.Level, building.TimeBuiltDone) = (EBuildingState.Built, level, UtcClock.Now.AddHours(-hoursAgo));
        map.Save();
    }

    extension(HeadlessGame game)
    {
        /// <summary>Loads the base from any scene.</summary>
        public void EnterBase()
        {
            LevelStarter.Instance.LoadScene(SceneKey.TOWERHALL_DESIGN);
            game.ArriveInBase();
        }

        public void ArriveInBase()
        {
            game.Expect("the base", static () => Scenes.ActiveName == SceneKey.TOWERHALL_DESIGN && LoadingScreen.Instance is not { IsShown: true });
            game.Host.Run(0.5);
        }

        /// <summary>Starts a raid without spending one, and picks cards until the fight begins.</summary>
        public TowerHallGameController StartRaid(Bot bot)
        {
            LevelStarter.Instance.StartLevel(GameMode.TowerHall, 0);
            return game.PickCards(bot);
        }

        public TowerHallGameController PickCards(Bot bot)
        {
            game.Expect("the raid", static () => Raid != null);
            game.Expect("the fight", static () => Raid!.IsReady, bot);
            return Raid!;
        }

        /// <summary>Lets the bot fight until the result is shown.</summary>
        public RaidOutcome PlayRaid(Bot bot)
        {
            game.Expect("the raid's result", static () => PanelManager.Instance?.Top is UITowerHallEndGamePanel, bot);
            return Raid!.Outcome!;
        }

        /// <summary>Returns from the result to the base.</summary>
        public void LeaveRaid()
        {
            game.Hands.LetGo();
            game.Await("the base", static () => Scenes.ActiveName == SceneKey.TOWERHALL_DESIGN, () => game.Hands.Tap("ButtonFinish"));
            game.ArriveInBase();
        }

        /// <summary>Presses the pointer at one pixel and moves it to another, without letting go.</summary>
        public void Carry(Vector2 from, Vector2 to)
        {
            const int steps = 5;
            game.Point(InputKind.PointerDown, from);
            for (int step = 1; step <= steps; step++)
                game.Point(InputKind.PointerMove, Vector2.Lerp(from, to, (float)step / steps));
        }

        public void Drag(Vector2 from, Vector2 to)
        {
            game.Carry(from, to);
            game.Point(InputKind.PointerUp, to);
        }

        public void Point(InputKind kind, Vector2 pixel)
        {
            game.Host.Input.Report(new InputEvent(kind, 0, pixel));
            game.Host.Frame();
        }

        private void Expect(string what, Func<bool> isReached, Bot? bot = null)
        {
            Hands hands = game.Hands;
            for (double end = RealTime.Now + LongestRaid; !isReached(); game.Host.Frame())
            {
                if (RealTime.Now > end)
                    throw new TimeoutException($"The bot did not reach {what}: scene {Scenes.ActiveName}, panel {PanelManager.Instance?.Top?.Name}.");
                bot?.Act(hands);
            }
        }
    }
}
