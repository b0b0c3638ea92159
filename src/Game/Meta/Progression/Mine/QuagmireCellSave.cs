using System.Text.Json.Serialization;

namespace Game.Meta;

/// <summary>A block in the shaft.</summary>
public sealed class QuagmireCellSave
{
    [JsonPropertyName("_id")]
    public int Serial { get; set; }

    /// <summary>The table row from which the block was drawn.</summary>
    public int Id { get; set; }

    public EQuagmire Type { get; set; }

    public int Hp { get; set; }

    public GridCell Pos { get; set; }
}
