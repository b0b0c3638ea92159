using System.Text.Json.Serialization;
using Game.Data;

namespace Game.UI;

/// <summary>Equipment boxes that the player has won and not opened yet, each as its loot text.</summary>
public sealed class WaitingBoxesSave() : BaseDatasave("WaitingBoxes")
{
    public List<string> Boxes { get; set; } = [];

    /// <summary>The player is choosing right now.</summary>
    [JsonIgnore]
    internal bool IsOpening { get; set; }
}
