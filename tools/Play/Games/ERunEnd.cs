namespace Play;

/// <summary>How a bot's run ended.</summary>
public enum ERunEnd
{
    Won,
    Lost,

    /// <summary>The bot quit from the pause screen.</summary>
    Quit,

    /// <summary>The run reached the stage at which the caller wanted it to stop; it is still open.</summary>
    Stopped,

    /// <summary>The game returned to the home screen because a room could not be built.</summary>
    Failed,

    /// <summary>A stage took longer than any should.</summary>
    Stuck,
}
