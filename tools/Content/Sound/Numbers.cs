using System.Globalization;

namespace Content.Sound;

/// <summary>Mathematical helpers for the synthesis of sounds.</summary>
internal static class Numbers
{
    public const int RATE = 44100;

    public static float? Parse(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : null;

    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);

    public static float Decibels(double gain) => gain > 0 ? (float)(20 * Math.Log10(gain)) : -120;

    public static int Samples(float seconds) => (int)MathF.Round(seconds * RATE);

    public static float Frequency(float key) => 440 * MathF.Pow(2, (key - 69) / 12);

    /// <summary>A hash that is the same on every machine.</summary>
    public static uint Seed(string text)
    {
        uint hash = 2166136261;

        foreach (char letter in text)
            hash = (hash ^ letter) * 16777619;

        return hash;
    }
}

/// <summary>A fast random generator with the same results on every machine.</summary>
internal struct Grain(uint seed)
{
    private uint state = seed * 2654435761 + 88172645;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1f / int.MaxValue);
    }
}
