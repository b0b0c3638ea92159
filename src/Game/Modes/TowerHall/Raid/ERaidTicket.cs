namespace Game.Modes;

/// <summary>What the next raid is paid with.</summary>
public enum ERaidTicket
{
    None,
    Free,
    Ad,
}
