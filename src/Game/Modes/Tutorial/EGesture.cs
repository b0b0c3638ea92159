namespace Game.Modes;

/// <summary>What a lesson asks the player's fingers to do.</summary>
public enum EGesture
{
    None,
    Sideways,
    Down,
    Tap,
    Hold,
    Twice,
}
