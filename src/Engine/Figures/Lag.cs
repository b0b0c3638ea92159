namespace Engine;

/// <summary>
/// A bone that does not turn along at once but swings after: scarf, sprout, horns, tail.
/// </summary>
/// <param name="Bone">Which.</param>
/// <param name="Swings">How often it would swing in a second: heavy things 2, light ones 5.</param>
/// <param name="Damping">0 swings for ever, 1 not at all.</param>
public sealed record Lag(string Bone, float Swings = 3, float Damping = 0.35f);

/// <summary>The swinging of one bone of one figure.</summary>
internal struct LagState
{
    private const float LongestStep = 1 / 60f;

    private float angle;
    private float speed;
    private bool isSwinging;

    /// <summary>Follows the angle that the clips ask for, and says where the bone is now.</summary>
    public float Follow(Lag lag, float target, float seconds)
    {
        // After a long time out of sight there is nothing to remember.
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
