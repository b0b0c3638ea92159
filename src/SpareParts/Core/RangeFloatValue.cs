namespace Game.Core;

/// <summary>A range of numbers, including both ends.</summary>
public readonly record struct RangeFloatValue(float Min, float Max)
{
    public float GetRandom() => Dice.Range(Min, Max);
}
