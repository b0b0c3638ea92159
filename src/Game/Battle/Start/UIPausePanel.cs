/*
 * Builds a window that names the current place in the run and offers to resume, open the settings
 * or quit. Show takes a hold on the pause and ties its release to the panel's leaving. Quitting
 * goes through a notice, and only its confirm callback leaves the battle. The texts are read
 * through delegates from the running battle's session.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>The battle stands still: the player goes on with it or leaves it for good.</summary>
public sealed class UIPausePanel : Panel
{
    public UIPausePanel() => Content = new UIWindow
    {
        Title = "Pause/Title",
        HasClose = true,
        Body = new Column
        {
            Spacing = 24,
            Align = Align.Stretch,
            Margin = new Edges(24, 16, 24, 8),
            Children =
            [
                new Label { Text = static () => Place(), Style = TextStyle.Body, IsShown = static () => Session != null },
                new UIBaseButton { Name = "ButtonContinue", Look = ButtonLook.Primary, Key = "Common/Resume", MinWidth = 420, Height = 112, Clicked = Close },
                new UIBaseButton { Name = "ButtonSettings", Key = "Common/Settings", Look = ButtonLook.Violet, MinWidth = 420, Clicked = OpenSettings },
                new UIBaseButton { Name = "ButtonHome", Key = "Pause/Quit", MinWidth = 420, Clicked = AskToLeave },
            ],
        },
    };

    /// <summary>
    /// Null without a battle or a session; the place label is then not shown.
    /// </summary>
    private static DungeonSessionSave? Session => GameController.Instance?.GetSession();

    /// <summary>Time stands from now until this screen begins to close.</summary>
    public override void Show()
    {
        base.Show();
        IDisposable hold = Pause.Hold();
        WhenLeft(hold.Dispose);
    }

    /// <summary>
    /// Needs a session, which the label's IsShown tests. Dungeon and stage count from 0 in the
    /// session and from 1 on screen: dungeon 0, stage 2 of 5 reads as dungeon 1, stage 3 of 5.
    /// </summary>
    private static Phrase Place()
    {
        // Without a dungeon entity the total falls back to 1.
        int stages = GameController.Instance?.GetDungeonEntity()?.Stages.Count ?? 1;
        int dungeon = Session!.CurrentDungeon + 1;
        return LocalizeText.GetLocalize(LocalizeKey.PauseKey._CurrentWave, dungeon, LocalizeText.GetLocalize($"Dungeon/Dungeon_{dungeon}"), Session.CurrentStage + 1, stages);
    }

    private static void OpenSettings() => PanelManager.Create("Panel/UICollapseSettingPanel", static panel => panel.Show());

    /// <summary>What the player wants to leave for good, he is asked about.</summary>
    internal static void AskToLeave() =>
        PanelManager.ShowNotice("Notice/You will lose all data if you quit game!", translate: true)
            .SetConfirmCallback(static () => GameController.Instance?.Leave());
}
