using System.Numerics;

namespace Engine;

/// <summary>Shows a widget at the position of its object in the world, such as a health bar, a name or a button.</summary>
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

    /// <summary>Transforms the widget's pixels to the world. Not mirrored, so that texts stay readable.</summary>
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
