namespace Game.Data;

/// <summary>Whether an item can be raised by a level, or why not.</summary>
public enum EEnhanceResult
{
    Success = 0,
    MaxLevel = 1,
    NotEnoughCurrency = 2,
    NotEnoughFragment = 3,
}
