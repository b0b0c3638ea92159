namespace Engine;

/// <summary>Two ends between which chance chooses; one number stands for both.</summary>
public readonly record struct Spread(float From, float To)
{
    public static implicit operator Spread(float value) => new(value, value);

    public static implicit operator Spread((float From, float To) ends) => new(ends.From, ends.To);

    internal float Pick(RandomSource dice) => From == To ? From : dice.Range(From, To);
}
