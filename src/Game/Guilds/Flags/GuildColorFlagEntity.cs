using Game.Data;

namespace Game.Guilds;

/// <summary>The three colours of a flag, each as six hexadecimal digits.</summary>
public sealed class GuildColorFlagEntity
{
    public int Id { get; init; }

    public string BackgroundColor { get; init; } = "";

    [Column("FillColor")]
    public string FilledColor { get; init; } = "";

    public string SymbolColor { get; init; } = "";

    /// <summary>Always opaque; a text that is no colour gives black.</summary>
    public static Color Parse(string text) => Color.TryHex(text, out Color color) ? color.WithAlpha(1) : Color.Black;
}
