namespace Game.Battle;

/// <summary>How a stage ended, as analytics number it.</summary>
public enum EStageEnd
{
    Lost = 0,

    /// <summary>Another stage follows.</summary>
    Won = 1,

    /// <summary>The player abandoned the run.</summary>
    Quit = 2,

    ApplicationQuit = 3,
}
