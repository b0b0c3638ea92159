namespace Game.Online;

/// <summary>A message to one player.</summary>
public interface IMessage
{
    string SecretKey { get; }

    int Priority { get; }

    /// <summary>One of <see cref="MessageType"/>; others are not shown.</summary>
    string Type { get; }

    string Message { get; }

    string Title { get; }
}

/// <summary>The kinds of messages.</summary>
public static class MessageType
{
    /// <summary>The message holds loot texts separated by "|"; the title names the pop-up.</summary>
    public const string Reward = "reward";

    /// <summary>The message is the text to show.</summary>
    public const string Message = "message";
}
