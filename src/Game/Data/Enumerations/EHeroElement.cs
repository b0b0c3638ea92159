namespace Game.Data;

/// <summary>What a hero is made of; each element has a stone of its own.</summary>
public enum EHeroElement
{
    Base = 0,
    Poison = 1,
    Frozen = 2,
    Dark = 3,
    Light = 4,
    Weapon = 5,
}
