/*
 * Resolves a clip's bone names to indexes once, when it is constructed, so that playback can
 * address pose values directly. Curves are bound first and swaps second. Both look bones up
 * through IndexOf, which collects the unknown names in Missing, and an entry with an unknown bone
 * is left out.
 */
namespace Engine;

/// <summary>A clip with the bone indexes of one skeleton.</summary>
internal sealed class ClipBinding
{
    public ClipBinding(Clip clip, Skeleton skeleton)
    {
        Clip = clip;
        // The spread runs the lazy iterator to its end here, so Missing is complete once the
        // constructor returns.
        Curves = [.. Bind(skeleton)];
        Swaps = [.. BindSwaps(skeleton)];
    }

    public Clip Clip { get; }

    public BoundCurve[] Curves { get; }

    public BoundSwap[] Swaps { get; }

    /// <summary>Bone names that the skeleton does not have. Logged when the clip is first played.</summary>
    public string? Missing { get; private set; }

    private IEnumerable<BoundCurve> Bind(Skeleton skeleton)
    {
        foreach (ClipCurve curve in Clip.Curves)
        {
            if (IndexOf(curve.Bone, skeleton) is >= 0 and var bone)
                yield return new BoundCurve(bone * Pose.CHANNELS + (int)curve.Channel, curve.Curve, curve.Start);
        }
    }

    private IEnumerable<BoundSwap> BindSwaps(Skeleton skeleton)
    {
        foreach (ClipSwap swap in Clip.Swaps)
        {
            if (IndexOf(swap.Bone, skeleton) is not (>= 0 and var bone))
                continue;

            List<string> pictures = skeleton.Bones[bone].Pictures;
            // IndexOf gives -1 for a picture that the bone does not have, so from that key on it
            // shows none.
            yield return new BoundSwap(bone, [.. swap.Keys.Select(key => (key.Time, (sbyte)pictures.IndexOf(key.Picture)))]);
        }
    }

    private int IndexOf(string bone, Skeleton skeleton)
    {
        int index = skeleton.IndexOf(bone);

        if (index < 0)
            Missing = Missing == null ? bone : $"{Missing}, {bone}";

        return index;
    }
}

internal readonly record struct BoundCurve(int Place, KeyCurve Curve, float Start)
{
    public float At(float time) => Curve.At(Start + time);
}

/// <summary>The picture that a bone shows from a time on, by index. -1 shows none.</summary>
internal readonly record struct BoundSwap(int Bone, (float Time, sbyte Picture)[] Keys)
{
    public sbyte? At(float time)
    {
        sbyte? picture = null;

        foreach ((float start, sbyte next) in Keys)
        {
            // The last match in array order wins. With keys at 0.2 and 0.5, time 0.1 gives null,
            // 0.3 the first picture and 0.5 the second.
            if (start <= time)
                picture = next;
        }

        return picture;
    }
}
