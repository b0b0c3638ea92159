using System.Numerics;

namespace Engine;

/// <summary>Shows a widget in the world, where its object stands: a health bar, the name of a building, a button on a chest.</summary>
public sealed class WidgetGraphic : Graphic
{
    public required Widget Content { get; init; }

    public override Bounds Bounds
    {
        get
        {
            Bounds area = Content.Area;
            return BoundsOf(new Bounds(area.Min / Widget.PixelsPerUnit, area.Max / Widget.PixelsPerUnit).MovedBy(Content.LocalPosition));
        }
    }

    /// <summary>From the widget's pixels to the world. What stands on a mirrored object can still be read.</summary>
    internal Matrix3x2 ToWorld
    {
        get
        {
            float scale = 1 / Widget.PixelsPerUnit;
            return Matrix3x2.CreateScale(Object.IsMirrored ? -scale : scale, scale) * Object.DrawMatrix;
        }
    }

    public override void Draw(Batch batch)
    {
        using Batch.Scope space = batch.Space(ToWorld * batch.View, artUnit: 1);
        Content.DrawTree(batch);
    }

    protected override void OnCreated()
    {
        Content.Stand = this;
        Object.Add(Content);
    }

    protected override void OnLateUpdate(float delta)
    {
        if (!Content.IsActive)
            return;

        Content.RefreshTree();
        Content.EnsureLayout();
    }
}
