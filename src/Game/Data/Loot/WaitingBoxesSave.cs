using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>Equipment boxes that the player has won and not opened yet, each as its loot text.</summary>
public sealed class WaitingBoxesSave() : BaseDatasave("WaitingBoxes")
{
    public List<string> Boxes { get; set; } = [];

    /// <summary>The pieces that were drawn for the next box with that loot text, by number. They stay until one of them is taken.</summary>
    public Dictionary<string, List<int>> Drawn { get; set; } = [];

    /// <summary>True while the player is choosing from a box.</summary>
    [JsonIgnore]
    internal bool IsOpening { get; set; }

    public void Add(EquipmentBoxData box)
    {
        Boxes.AddRange(Enumerable.Repeat($"{ELootType.EquipmentBox};{box.Rarity};{box.BoxType};1", box.Value));
        Save();
    }

    /// <summary>False when no such box waits.</summary>
    public bool Remove(string box)
    {
        if (!Boxes.Remove(box))
            return false;

        Drawn.Remove(box);
        Save();
        return true;
    }
}
