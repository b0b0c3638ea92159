namespace Engine;

/// <summary>A bone that follows rotations with a delay and swings, such as a scarf, a horn or a tail.</summary>
/// <param name="Bone">The name of the bone.</param>
/// <param name="Swings">The frequency per second: about 2 for heavy parts, 5 for light ones.</param>
/// <param name="Damping">From 0 (swings forever) to 1 (no swinging).</param>
public sealed record Lag(string Bone, float Swings = 3, float Damping = 0.35f);

/// <summary>The current movement of one <see cref="Lag"/> bone.</summary>
internal struct LagState
{
    private const float LongestStep = 1 / 60f;

    private float angle;
    private float speed;
    private bool isSwinging;

    /// <summary>Follows the angle given by the clips, and returns the current angle.</summary>
    public float Follow(Lag lag, float target, float seconds)
    {
        // Restarts after the figure has not been updated for a while.
        if (!isSwinging || seconds > 0.25f)
        {
            (angle, speed, isSwinging) = (target, 0, true);
            return angle;
        }

        float strength = lag.Swings * MathF.Tau;

        while (seconds > 0)
        {
            float step = MathF.Min(seconds, LongestStep);
            speed += ((target - angle) * strength - 2 * lag.Damping * speed) * strength * step;
            angle += speed * step;
            seconds -= step;
        }

        return angle;
    }
}
