namespace Game.Core;

/// <summary>A range of whole numbers, including both ends.</summary>
public readonly record struct RangeValue(int Min, int Max)
{
    public float GetRandom() => Dice.Range((float)Min, Max);

    public int GetRandomInt() => Dice.Range(Min, Max + 1);
}
