using System.Globalization;
using System.Numerics;

namespace Game.Data;

/// <summary>Reads the texts of configuration values. An unreadable text gives 0.</summary>
public static class GeneralClassTryGetValue
{
    public static int TryGetInt(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : 0;

    public static long TryGetLong(string? text) => long.TryParse(text, CultureInfo.InvariantCulture, out long value) ? value : 0;

    public static float TryGetFloat(string? text) => TryRead(text, out float value) ? value : 0;

    public static bool TryGetBool(string? text) => bool.TryParse(text, out bool value) && value;

    /// <summary>Reads "1;2"; further numbers are ignored.</summary>
    public static Vector2 TryGetVector2(string text) =>
        text.Split(';') is [var x, var y, ..] && TryRead(x, out float first) && TryRead(y, out float second)
            ? new Vector2(first, second)
            : Vector2.Zero;

    /// <summary>Reads "1;2;3"; a text with another number of parts is read as a pair.</summary>
    public static Vector3 TryGetVector3(string text)
    {
        if (text.Split(';') is not [var x, var y, var z])
            return new Vector3(TryGetVector2(text), 0);

        return TryRead(x, out float first) && TryRead(y, out float second) && TryRead(z, out float third)
            ? new Vector3(first, second, third)
            : Vector3.Zero;
    }

    public static List<float> TryGetArray(string text) => [.. text.Split(';').Select(TryGetFloat)];

    private static bool TryRead(string? text, out float value) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);
}
