namespace Game.Data;

/// <summary>How rare an item is, from the plainest to the finest.</summary>
public enum ERarity
{
    Common = 0,
    UnCommon = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
    Ultimate = 5,
}
