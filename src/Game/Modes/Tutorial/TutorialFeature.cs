using Game.Data;

namespace Game.Modes;

/// <summary>The battle in which a new player learns to run, jump and drop.</summary>
public sealed class TutorialFeature : Feature
{
    public override void AddTemplates(Templates templates) => templates.Add("GameMode/Tutorial_GameController", TutorialGameController.Create);
}
