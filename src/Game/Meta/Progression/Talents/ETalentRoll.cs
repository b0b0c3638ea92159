namespace Game.Meta;

/// <summary>Which weights a roll uses.</summary>
public enum ETalentRoll
{
    /// <summary>The roll that the price buys.</summary>
    First = 0,

    /// <summary>A reroll.</summary>
    Extra = 1,
}
