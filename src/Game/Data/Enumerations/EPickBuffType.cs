namespace Game.Data;

/// <summary>Where a card can be offered.</summary>
public enum EPickBuffType
{
    None = 0,
    Normal = 1,
    Angel = 2,
    Offer = 3,
}
