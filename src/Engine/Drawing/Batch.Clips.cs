using System.Numerics;

namespace Engine;

public sealed partial class Batch
{
    /// <summary>The number of clip rectangles in the shader; the first is unbounded.</summary>
    public const int CLIPS = 64;

    private readonly Vector4[] clips = new Vector4[CLIPS * 2];
    private int lastClip;
    private int usedClips;

    /// <summary>
    /// Draws only inside the rectangle, which may be rotated, until the scope is disposed. Nested clips are
    /// combined.
    /// </summary>
    public Scope Clip(in Matrix3x2 matrix, Bounds area)
    {
        Scope scope = new(this);
        Matrix3x2 full = matrix * state.View;
        Vector2 right = new(full.M11, full.M12);
        Vector2 up = new(full.M21, full.M22);
        float width = right.Length();
        Vector2 along = width > 0 ? right / width : Vector2.UnitX;
        Vector2 middle = Vector2.Transform(area.Centre, full);
        int index = FreeClip();

        clips[index * 2] = new Vector4(along, area.Size.X * width / 2, area.Size.Y * up.Length() / 2);
        clips[index * 2 + 1] = new Vector4(middle, state.Clip >> 24, 0);
        state.Clip = (uint)index << 24;
        return scope;
    }

    private int FreeClip()
    {
        do
        {
            if (++lastClip == CLIPS)
            {
                Flush();
                lastClip = 1;
            }
        }
        while (IsOpen(lastClip));

        usedClips = Math.Max(usedClips, lastClip + 1);
        return lastClip;
    }

    /// <summary>Whether the clip applies to the current drawing.</summary>
    private bool IsOpen(int index)
    {
        int open = (int)(state.Clip >> 24);

        while (open != 0 && open != index)
            open = (int)clips[open * 2 + 1].Z;

        return open != 0;
    }
}
