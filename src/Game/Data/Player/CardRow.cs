using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>Cards that were offered together in the current stage of a run.</summary>
public sealed class CardRow
{
    public EPickBuffType Type { get; set; }

    public List<EBuff> Cards { get; set; } = [];

    /// <summary>Not saved: a resumed run begins the stage again, gives its cards back and offers the same rows.</summary>
    [JsonIgnore]
    public bool IsTaken { get; set; }
}
