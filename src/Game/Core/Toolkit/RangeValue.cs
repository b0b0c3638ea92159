namespace Game.Core;

/// <summary>A range of whole numbers, including both ends.</summary>
public readonly record struct RangeValue(int Min, int Max)
{
    public float GetRandom() => Dice.Range((float)Min, Max);

    public int GetRandomInt() => Dice.Range(Min, Max + 1);
}

/// <summary>A range of numbers, including both ends.</summary>
public readonly record struct RangeFloatValue(float Min, float Max)
{
    public float GetRandom() => Dice.Range(Min, Max);
}
