using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>Holds the battle and shows where the player is and which cards the run has. The player continues or quits.</summary>
public sealed class UIPausePanel : Panel
{
    private readonly UIBuffCollectionView collectionView = new();
    private string currentWaveTxt = "";

    public UIPausePanel() => Content = new UIWindow
    {
        Title = "Pause/Title",
        HasClose = true,
        Body = new Column
        {
            Spacing = Kit.Gap,
            Children =
            [
                new Label { Name = "Location", Text = () => currentWaveTxt, Style = TextStyle.Button, IsShown = () => currentWaveTxt != "" },
                collectionView,
                new Row
                {
                    Spacing = Kit.Gap,
                    Children =
                    [
                        new UIButtonMainGameToHome { Name = "ButtonHome", MinWidth = 300, IsShown = static () => GameController.Instance?.CanLeave != false },
                        new UIButtonCollapseSettings { Name = "ButtonSettings", MinWidth = 300 },
                        new UIButtonPauseContinue { Name = "ButtonContinue", MinWidth = 370 },
                    ],
                },
            ],
        },
    };

    /// <summary>Such as "Mosslight Ruins, stage 3/30"; empty in the tower hall.</summary>
    public static string LocationOf(DungeonSessionSave run)
    {
        if (run.Mode == GameMode.TowerHall)
            return "";

        if (run.Mode == GameMode.Tower)
            return LocalizeText.GetLocalize("Tower/Location", run.CurrentStage + 1);

        string place = run switch
        {
            { Mode: GameMode.GuildEvent } => $"Guild/Title_GuildEvent_{run.CurrentDungeon}",
            DungeonEventSessionSave { Mode: GameMode.DungeonEvent } raid => $"Common/DungeonEvent_Title_{raid.Type}",
            _ => $"Dungeon/Dungeon_{run.CurrentDungeon + 1}",
        };

        return LocalizeText.GetLocalize(
            LocalizeKey.PauseKey._CurrentWave, run.CurrentDungeon + 1, LocalizeText.GetLocalize(place), run.CurrentStage + 1, run.MemoryMap?.RoomId.Count ?? 1);
    }

    public override void PostInit()
    {
        // The click that brings the window to the front must not resume the battle.
        Veil!.Closes = false;
        currentWaveTxt = GameController.Instance?.GetSession() is { } run ? LocationOf(run) : "";
        collectionView.Show(RunCards.Collection);
    }

    /// <summary>Time stands until the panel begins to close.</summary>
    public override void Show()
    {
        base.Show();
        WhenLeft(Pause.Hold().Dispose);
    }
}
