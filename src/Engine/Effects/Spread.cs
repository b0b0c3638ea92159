namespace Engine;

/// <summary>A range for a random value; a single number converts to a range of that number.</summary>
public readonly record struct Spread(float From, float To)
{
    public static implicit operator Spread(float value) => new(value, value);

    public static implicit operator Spread((float From, float To) ends) => new(ends.From, ends.To);

    internal float Pick(RandomSource dice) => From == To ? From : dice.Range(From, To);
}
