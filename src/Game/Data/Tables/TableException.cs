namespace Game.Data;

/// <summary>Thrown for an invalid row. The reader reports it, skips the row and continues.</summary>
public sealed class TableException(string message, string? column = null) : Exception(message)
{
    public string? Column { get; } = column;
}
