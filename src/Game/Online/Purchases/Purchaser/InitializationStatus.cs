namespace Game.Online;

/// <summary>Whether the store can be used.</summary>
public enum InitializationStatus
{
    Ready,
    NotReady,
}
