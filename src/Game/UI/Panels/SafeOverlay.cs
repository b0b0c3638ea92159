namespace Game.UI;

/// <summary>Fills the safe area of the screen.</summary>
public sealed class SafeOverlay : Overlay
{
    public SafeOverlay() => Add(new SafeAreaHandler());
}
