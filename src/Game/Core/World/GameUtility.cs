using System.Numerics;

namespace Game.Core;

/// <summary>Small calculations for battles, tables and screens.</summary>
public static partial class GameUtility
{
    public const string PLAYER_TAG = "Player";

    private static readonly string[] PlaceTemplates = ["st", "nd", "rd", "th"];

    /// <summary>Formats an id with three digits: 7 gives "007".</summary>
    public static string GetId(int id) => id switch
    {
        < 10 => $"00{id}",
        < 100 => $"0{id}",
        _ => $"{id}",
    };

    /// <summary>Formats a rank as "1st", "2nd", "3rd", "4th" and so on.</summary>
    public static string GetPlace(int rank) => $"{rank}{PlaceTemplates[Math.Clamp(rank - 1, 0, 3)]}";

    /// <summary>Shortens prices from a thousand on, rounded down to one decimal: 15,999 gives "15.9K".</summary>
    public static string MinimizePrice(int price) =>
        price < 1000 ? $"{price}" : string.Create(Formats.Shown, $"{price / 100 / 10m:0.#}K");

    /// <summary>Multiplies <paramref name="a"/> by itself <paramref name="b"/> times: 2 and 3 give 16.</summary>
    public static int Pow(int a, int b)
    {
        int result = a;

        for (int i = 0; i < b; i++)
            result *= a;

        return result;
    }

    /// <summary>A point on a quadratic Bézier curve.</summary>
    public static Vector2 CalculateBezierCurve(float t, Vector2 from, Vector2 middle, Vector2 target) =>
        Vector2.Lerp(Vector2.Lerp(from, middle, t), Vector2.Lerp(middle, target, t), t);

    /// <summary>The direction from one point to another in degrees; 0 where they meet.</summary>
    public static float GetAngle(Vector2 from, Vector2 to) => Vector2.Distance(from, to) < 1e-5f ? 0 : GetAngle(to - from);

    /// <inheritdoc cref="GetAngle(Vector2, Vector2)"/>
    public static float GetAngle(SceneObject? from, SceneObject? to) =>
        from == null || to == null ? 0 : GetAngle(from.Position, to.Position);

    public static float GetAngle(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));

    public static Vector2 ConvertDir(float degrees) => RotationToVector(degrees);

    public static Vector2 RotationToVector(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cos, sin);
    }

    public static void ResetTransformation(SceneObject thing)
    {
        thing.Position = Vector2.Zero;
        thing.LocalRotation = 0;
        thing.LocalScale = Vector2.One;
    }

    public static bool RandomBoolean(float value) => Dice.Chance(value);

    public static float GetRange(SceneObject one, SceneObject other) => GetRange(one.Position, other.Position);

    public static float GetRange(Vector2 one, Vector2 other) => Vector2.Distance(one, other);

    /// <summary>Parses a colour and makes it opaque. Returns white for an invalid text.</summary>
    public static Color GetColor(string hex) => Color.TryHex(hex, out Color color) ? color with { A = 255 } : Color.White;

    /// <summary>A random whole number of degrees from the lower angle on.</summary>
    public static float GetRandomAngle(float upper, float lower) => Dice.Range(1, (int)(upper - lower)) + lower;
}
