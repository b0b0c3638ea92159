using Game.Data;

namespace Game.Battle;

/// <summary>A value of a set piece that depends on the rarity: one configuration row for Epic, one for Legendary and above.</summary>
public sealed class TierValue(string epicKey, string legendaryKey)
{
    private readonly ValueConfigSearch epic = new(epicKey);
    private readonly ValueConfigSearch legendary = new(legendaryKey);

    /// <summary>0 below Epic.</summary>
    public float At(ERarity rarity) => rarity >= ERarity.Legendary ? legendary.FloatValue : rarity >= ERarity.Epic ? epic.FloatValue : 0;
}
