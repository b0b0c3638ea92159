namespace Game.Battle;

/// <summary>The random deviation of a shot from its aim.</summary>
public static class ShotSpread
{
    /// <summary>Draws reach this many degrees beyond the bound that a row names.</summary>
    public const float Reach = 10;

    private const int Tries = 100;

    /// <summary>A deviation to either side, drawn between two bounds until it fits the room; null if none does.</summary>
    public static float? Draw(float least, float most, float room)
    {
        for (int i = 0; i < Tries; i++)
        {
            float deviation = Dice.Range(least, most);
            if (deviation <= room)
                return Dice.Value < 0.5f ? deviation : -deviation;
        }

        return null;
    }
}
