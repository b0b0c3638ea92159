namespace Engine;

/// <summary>
/// How the figures of a skeleton point at something: a turn on top of whatever they do. Angles in degrees, up is
/// positive; ways in art units.
/// </summary>
public sealed class Aim
{
    /// <summary>The bones that turn, and the share of the angle that each takes. The first one points exactly.</summary>
    public required (string Bone, float Share)[] Turns { get; init; }

    /// <summary>From this angle on, what points lies behind <see cref="BehindBone"/>.</summary>
    public float BehindFrom { get; init; } = float.PositiveInfinity;

    public string BehindBone { get; init; } = "";

    /// <summary>How far the pointing bones reach forward for each degree, once they lie behind.</summary>
    public float ForthPerDegree { get; init; }

    /// <summary>Below this angle the pointing bones are lifted, to keep clear of the legs.</summary>
    public float LiftFrom { get; init; } = float.NegativeInfinity;

    public float Lift { get; init; }

    /// <summary>The angles that the joints allow.</summary>
    public float Lowest { get; init; } = -90;

    public float Highest { get; init; } = 90;
}

/// <summary>An <see cref="Aim"/> with the bones of one skeleton.</summary>
internal sealed class AimBinding
{
    // Over these degrees around its angle a shift sets in, so that nothing jumps.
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

    /// <summary>The bone that points exactly.</summary>
    public int Pointer => turns.Length > 0 ? turns[0].Bone : 0;

    /// <summary>Bones from back to front while the pointing ones lie behind.</summary>
    public int[] OrderBehind { get; }

    public bool IsBehind(float angle) => angle > aim.BehindFrom;

    public float Limit(float angle) => Math.Clamp(angle, aim.Lowest, aim.Highest);

    /// <param name="pose">The pose, before its places are computed.</param>
    /// <param name="angle">Degrees upwards.</param>
    /// <param name="strength">0 leaves the pose as it is, 1 points exactly.</param>
    public void Apply(Pose pose, float angle, float strength)
    {
        float forth = MathF.Max(angle, 0) * aim.ForthPerDegree * Share(angle - aim.BehindFrom);
        float up = aim.Lift * Share(aim.LiftFrom - angle);

        foreach ((int bone, float share) in turns)
        {
            bool isPointing = share >= 1;

            // What the body does must not shake the direction.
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
