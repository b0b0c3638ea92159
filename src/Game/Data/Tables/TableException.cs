namespace Game.Data;

/// <summary>A row that its table cannot take in: the reader reports it, leaves it out and goes on.</summary>
public sealed class TableException(string message, string? column = null) : Exception(message)
{
    public string? Column { get; } = column;
}
