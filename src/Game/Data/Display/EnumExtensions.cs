using Game.Core;

namespace Game.Data;

public static class ResourceExtension
{
    /// <summary>The name of the resource in the player's language.</summary>
    public static string GetLocalize(this EResource resource) => LocalizeText.GetLocalize($"Resource/{resource}");
}

public static class RarityExtension
{
    private static readonly Dictionary<ERarity, Color> Colors = new()
    {
        [ERarity.UnCommon] = Color.Hex("4CFF42"),
        [ERarity.Rare] = Color.Hex("42DAFF"),
        [ERarity.Epic] = Color.Hex("F870FF"),
        [ERarity.Legendary] = Color.Hex("FF7200"),
        [ERarity.Ultimate] = Color.Hex("FF5243"),
    };

    /// <summary>The highest level that an item of this rarity can reach.</summary>
    public static int GetMaxLevel(this ERarity rarity) => DataManager.Base.EquipmentRarity.GetLevel(rarity).MaxLevel;

    public static Color GetColor(this ERarity rarity) => Colors.GetValueOrDefault(rarity, Color.White);
}
