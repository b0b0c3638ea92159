namespace Game.Online;

/// <summary>The kinds of messages.</summary>
public static class MessageType
{
    /// <summary>The message holds loot texts separated by "|"; the title names the pop-up.</summary>
    public const string Reward = "reward";

    /// <summary>The message is the text to show.</summary>
    public const string Message = "message";
}
