using Game.Data;

namespace Game.Battle;

/// <summary>A number of a set piece: the configuration row for Epic, and the one for Legendary and above.</summary>
public sealed class TierValue(string epicKey, string legendaryKey)
{
    private readonly ValueConfigSearch epic = new(epicKey);
    private readonly ValueConfigSearch legendary = new(legendaryKey);

    /// <summary>0 below Epic.</summary>
    public float At(ERarity rarity) => rarity >= ERarity.Legendary ? legendary.FloatValue : rarity >= ERarity.Epic ? epic.FloatValue : 0;
}
