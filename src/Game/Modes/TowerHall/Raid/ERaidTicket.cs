namespace Game.Modes;

/// <summary>Which of the day's raids the next one uses up.</summary>
public enum ERaidTicket
{
    None,
    Free,
    Ad,
}
