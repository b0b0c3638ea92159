namespace Game.Data;

/// <summary>The kinds of reward, as loot texts name them.</summary>
public enum ELootType
{
    Null = 0,
    Resource = 1,
    Equipment = 2,
    BuffCard = 3,
    Fragment = 4,
    HeroFragment = 5,
    HeroStone = 6,
    Hero = 7,
    Exp = 8,
    Require = 9,
    Stat = 10,
    Buff = 11,
    EquipmentBox = 12,
}
