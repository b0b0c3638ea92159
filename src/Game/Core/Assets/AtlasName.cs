/*
 * Holds the strings by which callers of AtlasCache and Atlases choose an atlas. Through nameof
 * each value equals its identifier, so renaming a constant also changes the key and, for an atlas
 * without an entry in Atlases, the place where its icons are sought. As constants, the values are
 * built into the code that uses them when that code is compiled.
 */
namespace Game.Core;

/// <summary>The names of the icon atlases. Their icons are named by enum members, ids or numbers.</summary>
public static class AtlasName
{
    public const string Common = nameof(Common);
    /// <summary>
    /// Has no entry in Atlases, so PlacesOf gives the single place "StarBuff/", and an icon named 3
    /// is sought as "StarBuff/3".
    /// </summary>
    public const string StarBuff = nameof(StarBuff);
    public const string Resources = nameof(Resources);
    public const string Hero = nameof(Hero);
    public const string Buff = nameof(Buff);
    public const string Avatar = nameof(Avatar);
    public const string AvatarBoss = nameof(AvatarBoss);
    public const string Equipment = nameof(Equipment);
    public const string EquipmentType = nameof(EquipmentType);
    public const string DungeonEvent = nameof(DungeonEvent);
    public const string DungeonIcon = nameof(DungeonIcon);
    public const string FeatureButton = nameof(FeatureButton);
    public const string EquipmentRarity = nameof(EquipmentRarity);
    public const string Offer = nameof(Offer);
    public const string SkillTree = nameof(SkillTree);
    public const string HotSaleHero = nameof(HotSaleHero);
    public const string BattlePass = nameof(BattlePass);
    public const string Stat = nameof(Stat);
    public const string FlashSale = nameof(FlashSale);
    public const string DailyQuest = nameof(DailyQuest);
    public const string Affix = nameof(Affix);
    public const string Talent = nameof(Talent);
    public const string Quagmire = nameof(Quagmire);
    public const string TechSkillTalent = nameof(TechSkillTalent);
    public const string EquipmentBox = nameof(EquipmentBox);
    public const string Skin = nameof(Skin);
    public const string Guild = nameof(Guild);
    public const string Tower = nameof(Tower);
}
