using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The animated figure of a defender, scaled to fit into a square.</summary>
public sealed class UIMinionPropertyDetail : Widget
{
    public UIMinionPropertyDetail(EnemySkinEntity skin, float size)
    {
        (Name, Size) = (skin.Id, new Vector2(size));
        UIActor actor = Add(new UIActor { Anchor = Anchor.Bottom });
        actor.Show(skin.SkeletonPath);
        if (skin.InitialSkin != "")
            actor.SetSkin(skin.InitialSkin);

        // Wide figures are drawn lower, and a flyer's origin lies in its middle.
        Bounds box = actor.Figure!.Skeleton.Box;
        float scale = 0.9f * size / MathF.Max(box.Size.Y, box.Size.X * 0.85f);
        actor.FigureHeight = box.Size.Y * scale;
        actor.At = new Vector2(-box.Centre.X, -box.Bottom) * scale + new Vector2(0, (size - actor.FigureHeight) / 2);
    }
}
