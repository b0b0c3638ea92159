using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Marks where a thrown body will come down. The mark lies flat on floor or wall; a flight that meets nothing gets none.</summary>
public static class LobMark
{
    private const int MostSteps = 10_000;

    public static void Show(Body body, int groundMask, float radius)
    {
        if (FindTargetPos(body, groundMask) is not var (ground, seconds))
            return;

        LandingMark mark = LandingMark.Show(ground.Point, radius, seconds, TimeKind.Clock);
        mark.Rotation = ground.Normal.Y > 0.5f ? 0 : ground.Normal.X > 0 ? -90 : 90;
    }

    /// <summary>Follows the flight with the body's own gravity and the fixed step, so that mark and impact agree.</summary>
    /// <returns>What the body will hit, and when; null if it meets nothing.</returns>
    private static (Hit Ground, float Seconds)? FindTargetPos(Body body, int groundMask)
    {
        (Vector2 position, Vector2 velocity) = (body.Position, body.Velocity);

        for (int step = 1; step <= MostSteps; step++)
        {
            velocity += Physics.Gravity * body.GravityFactor * TimeKeeper.Step;
            Vector2 offset = velocity * TimeKeeper.Step;
            if (Physics.Ray(position, offset, groundMask) is { } ground && Stops(ground, body, offset))
                return (ground, step * TimeKeeper.Step);

            position += offset;
        }

        return null;
    }

    private static bool Stops(Hit ground, Body body, Vector2 offset) =>
        ground.Collider.Object.Layer != LayerId.Platform || (offset.Y < 0 && body.Find<LandsOnPlatforms>()?.LandsAt(ground.Point) != false);
}
