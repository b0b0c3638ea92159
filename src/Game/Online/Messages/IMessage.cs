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
