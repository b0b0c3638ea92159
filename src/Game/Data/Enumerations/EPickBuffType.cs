namespace Game.Data;

/// <summary>Where a buff card can be offered.</summary>
public enum EPickBuffType
{
    None = 0,
    Normal = 1,
    Angel = 2,
    Offer = 3,
}
