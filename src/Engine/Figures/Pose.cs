using System.Numerics;

namespace Engine;

/// <summary>The state of a figure's bones at one moment.</summary>
internal sealed class Pose
{
    public const int CHANNELS = 6;

    private readonly Skeleton skeleton;

    public Pose(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        int bones = skeleton.Bones.Count;
        Values = new float[bones * CHANNELS];
        Pictures = new sbyte[bones];
        Places = new Matrix3x2[bones];
    }

    /// <summary>Differences from the rest pose, with the channels of each bone next to each other.</summary>
    public float[] Values { get; }

    /// <summary>The index of the picture that each bone shows, or -1 for none.</summary>
    public sbyte[] Pictures { get; }

    /// <summary>Transforms from the rest pose to this one, in art units from the foot, y up.</summary>
    public Matrix3x2[] Places { get; }

    /// <summary>Rotates a bone by some degrees clockwise.</summary>
    public void Turn(int bone, float degrees) => Change(bone, Channel.Turn, degrees);

    /// <summary>Moves a bone by some art units.</summary>
    public void Move(int bone, float forth, float up)
    {
        Change(bone, Channel.Forth, forth);
        Change(bone, Channel.Up, up);
    }

    /// <summary>The rotation of a bone relative to its parent, in degrees clockwise.</summary>
    public float TurnOf(int bone) => Values[bone * CHANNELS + (int)Channel.Turn];

    /// <summary>The rotation of a bone including all its parents.</summary>
    public float LeanOf(int bone)
    {
        float lean = 0;

        for (; bone >= 0; bone = skeleton.Bones[bone].Parent)
            lean += TurnOf(bone);

        return lean;
    }

    public void Reset()
    {
        Array.Clear(Values);

        for (int i = 0; i < Pictures.Length; i++)
            Pictures[i] = (sbyte)(skeleton.Bones[i].IsHidden ? -1 : 0);
    }

    /// <summary>Adds a clip's changes to the current ones.</summary>
    public void Add(ClipBinding clip, float time)
    {
        foreach (BoundCurve curve in clip.Curves)
            Values[curve.Place] += curve.At(time);

        Show(clip.Swaps, time);
    }

    public void Show(BoundSwap[] swaps, float time)
    {
        foreach (BoundSwap swap in swaps)
            Pictures[swap.Bone] = swap.At(time) ?? Pictures[swap.Bone];
    }

    public void Finish()
    {
        Places[0] = PlaceOf(0);

        for (int i = 1; i < Places.Length; i++)
            Places[i] = PlaceOf(i) * Places[skeleton.Bones[i].Parent];
    }

    private void Change(int bone, Channel channel, float by) => Values[bone * CHANNELS + (int)channel] += by;

    private Matrix3x2 PlaceOf(int index)
    {
        ReadOnlySpan<float> value = Values.AsSpan(index * CHANNELS, CHANNELS);
        Vector2 joint = skeleton.Bones[index].Joint;
        float wide = 1 + value[(int)Channel.Wide];
        float tall = 1 + value[(int)Channel.Tall];
        float turn = value[(int)Channel.Turn];

        // Clockwise with y up.
        (float sin, float cos) = turn == 0 ? (0, 1) : MathF.SinCos(-turn * (MathF.PI / 180));
        var matrix = new Matrix3x2(cos * wide, sin * wide, -sin * tall, cos * tall, 0, 0);
        matrix.Translation = joint + new Vector2(value[(int)Channel.Forth], value[(int)Channel.Up]) - Vector2.Transform(joint, matrix);
        return matrix;
    }
}
