using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The battle in which a new player learns to run, jump and drop.</summary>
public sealed class TutorialFeature : Feature
{
    public override void AddTemplates(Templates templates) => templates.Add("GameMode/Tutorial_GameController", TutorialGameController.Create);

    public override void Connect(Host host) => host.Find<Cheats>()?.Add(160, "Skip Tutorial", Skip);

    /// <summary>Ends the tutorial battle and the lessons of the home screen. The menu is reloaded, because a lesson may be blocking it.</summary>
    private static void Skip()
    {
        DatasaveManager saves = DataManager.Save;
        saves.General.IsGameTutFinished = true;
        saves.General.Save();
        saves.Tutorial.CompleteTutorial();
        LevelStarter.Instance.Leave();
    }
}
