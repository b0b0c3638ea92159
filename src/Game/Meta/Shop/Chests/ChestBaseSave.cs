using Game.Data;

namespace Game.Meta;

/// <summary>What the player has done with one kind of chest.</summary>
public sealed class ChestBaseSave
{
    public EChest Type { get; set; }

    /// <summary>Chests opened so far; it decides the guaranteed finds.</summary>
    public int OpenCount { get; set; }

    public DateTime TimeLastOpenAd { get; set; }

    /// <summary>Openings for an ad that are left today; -1 is unlimited.</summary>
    public int AdLimit { get; set; }

    /// <summary>Presses that opened chests; ten chests at once count as one.</summary>
    public int OpenTime { get; set; }
}
