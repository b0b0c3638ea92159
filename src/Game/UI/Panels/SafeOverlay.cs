namespace Game.UI;

/// <summary>All the room that nothing covers.</summary>
public sealed class SafeOverlay : Overlay
{
    public SafeOverlay() => Add(new SafeAreaHandler());
}
