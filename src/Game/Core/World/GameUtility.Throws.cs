using System.Numerics;

namespace Game.Core;

public static partial class GameUtility
{
    private const float FastestThrow = 22;

    /// <summary>
    /// The initial velocity of a throw that lands on the target. If the angle cannot reach it, the result has the
    /// maximum speed.
    /// </summary>
    /// <param name="initAngle">Above the horizon, in degrees.</param>
    public static Vector2 CalcBallisticVelocityVector(Vector2 source, Vector2 target, float initAngle, float gravityScale)
    {
        float gravity = Physics.Gravity.Length() * gravityScale;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(initAngle));
        float distance = MathF.Abs(target.X - source.X);

        float speed = 1 / cos * MathF.Sqrt(0.5f * gravity * distance * distance / (distance * sin / cos + source.Y - target.Y));
        speed = float.IsNaN(speed) ? FastestThrow : MathF.Min(speed, FastestThrow);

        return new Vector2(cos * MathF.Sign(target.X - source.X), sin) * speed;
    }

    /// <summary>
    /// The two launch angles, in radians, that hit a target at the given distance. Returns false when the speed is
    /// too low.
    /// </summary>
    public static bool LaunchAngle(float speed, float distance, float yOffset, float gravity, out float angle0, out float angle1)
    {
        angle0 = angle1 = 0;
        float square = speed * speed;
        float rest = square * square - (distance * distance * gravity + 2 * yOffset * square) * gravity;

        if (rest < 0)
            return false;

        float root = MathF.Sqrt(rest);
        angle0 = MathF.Atan((square + root) / (distance * gravity));
        angle1 = MathF.Atan((square - root) / (distance * gravity));
        return true;
    }

    /// <param name="angle">In radians.</param>
    public static float LaunchSpeed(float distance, float yOffset, float gravity, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return MathF.Sqrt(gravity) * distance * MathF.Sqrt(1 / cos) / MathF.Sqrt(2 * distance * sin + 2 * yOffset * cos);
    }

    /// <summary>Points along the trajectory of a throw, beginning at the start.</summary>
    public static Vector2[] ProjectileArcPoints(int iterations, float speed, float distance, float gravity, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        var points = new Vector2[iterations + 1];

        for (int i = 0; i <= iterations; i++)
        {
            float x = distance / iterations * i;
            float time = x / (cos * speed);
            points[i] = new Vector2(x, sin * speed * time - gravity / 2 * time * time);
        }

        return points;
    }
}
