namespace Engine;

/// <summary>
/// How the figures of a skeleton aim: a rotation that is added to the current clips. Angles are in degrees with up
/// as positive, distances in art units.
/// </summary>
public sealed class Aim
{
    /// <summary>The bones that rotate, and each one's share of the angle. The first bone points exactly at the target.</summary>
    public required (string Bone, float Share)[] Turns { get; init; }

    /// <summary>From this angle on, the aiming bones are drawn behind <see cref="BehindBone"/>.</summary>
    public float BehindFrom { get; init; } = float.PositiveInfinity;

    public string BehindBone { get; init; } = "";

    /// <summary>How far the aiming bones reach forward per degree while they are drawn behind.</summary>
    public float ForthPerDegree { get; init; }

    /// <summary>Below this angle the aiming bones are raised, to keep clear of the legs.</summary>
    public float LiftFrom { get; init; } = float.NegativeInfinity;

    public float Lift { get; init; }

    /// <summary>The limits of the joints.</summary>
    public float Lowest { get; init; } = -90;

    public float Highest { get; init; } = 90;
}

/// <summary>An <see cref="Aim"/> with the bone indexes of one skeleton.</summary>
internal sealed class AimBinding
{
    // Shifts are blended in over this many degrees around their angle, to avoid jumps.
    private const float Soft = 8;

    private readonly Aim aim;
    private readonly Skeleton skeleton;
    private readonly (int Bone, float Share)[] turns;

    public AimBinding(Aim aim, Skeleton skeleton)
    {
        this.aim = aim;
        this.skeleton = skeleton;
        turns = [.. aim.Turns.Select(turn => (skeleton.IndexOf(turn.Bone), turn.Share)).Where(turn => turn.Item1 >= 0)];
        OrderBehind = CreateOrder();
    }

    /// <summary>The bone that points exactly at the target.</summary>
    public int Pointer => turns.Length > 0 ? turns[0].Bone : 0;

    /// <summary>The bones from back to front while the aiming ones are drawn behind.</summary>
    public int[] OrderBehind { get; }

    public bool IsBehind(float angle) => angle > aim.BehindFrom;

    public float Limit(float angle) => Math.Clamp(angle, aim.Lowest, aim.Highest);

    /// <param name="pose">The pose before its transforms are calculated.</param>
    /// <param name="angle">Degrees upwards.</param>
    /// <param name="strength">From 0 (unchanged pose) to 1 (exact aim).</param>
    public void Apply(Pose pose, float angle, float strength)
    {
        float forth = MathF.Max(angle, 0) * aim.ForthPerDegree * Share(angle - aim.BehindFrom);
        float up = aim.Lift * Share(aim.LiftFrom - angle);

        foreach ((int bone, float share) in turns)
        {
            bool isPointing = share >= 1;

            // Compensates for movements of the body.
            float lean = isPointing ? pose.LeanOf(skeleton.Bones[bone].Parent) : 0;
            pose.Turn(bone, (-angle * share - lean) * strength);

            if (isPointing)
                pose.Move(bone, forth * strength, up * strength);
        }
    }

    private static float Share(float beyond)
    {
        float share = Math.Clamp(beyond / Soft + 0.5f, 0, 1);
        return share * share * (3 - 2 * share);
    }

    private int[] CreateOrder()
    {
        int behind = skeleton.IndexOf(aim.BehindBone);

        if (behind < 0)
            return skeleton.Order;

        int[] moved = [.. skeleton.Order.Where(Points)];
        int[] rest = [.. skeleton.Order.Where(bone => !Points(bone))];
        int place = Array.IndexOf(rest, behind);
        return [.. rest[..place], .. moved, .. rest[place..]];
    }

    private bool Points(int bone)
    {
        for (; bone > 0; bone = skeleton.Bones[bone].Parent)
        {
            if (turns.Any(turn => turn.Bone == bone && turn.Share >= 1))
                return true;
        }

        return false;
    }
}
