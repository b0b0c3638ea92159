using System.Numerics;

namespace Engine;

public partial class Widget
{
    private const float ToRadians = MathF.PI / 180;
    private const float FaintestAlpha = 1 / 255f;

    private List<WidgetEffect>? effects;

    /// <summary>The opacity of the widget and its children.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>A hidden widget keeps its space and stays active, but is not drawn, touched or refreshed.</summary>
    public bool IsVisible { get; set => Change(ref field, value); } = true;

    /// <summary>Whether to draw the widget and its children in greyscale, for disabled widgets.</summary>
    public bool IsGrey { get; set; }

    /// <summary>Whether to cut off children outside the widget's rectangle.</summary>
    public bool IsClipping { get; init; }

    /// <summary>The part of the children that a clipping widget draws.</summary>
    public virtual Bounds ClipArea => DrawnArea;

    /// <summary>Whether it and all its ancestors are visible.</summary>
    public bool IsSeen
    {
        get
        {
            for (Widget? widget = this; widget != null; widget = widget.Outer)
            {
                if (!widget.IsActive || !widget.IsVisible || widget.ShownAlpha < FaintestAlpha)
                    return false;
            }

            return IsActiveInScene;
        }
    }

    /// <summary>Adds an effect. It lasts until it is removed.</summary>
    public WidgetEffect AddEffect()
    {
        WidgetEffect effect = new();
        (effects ??= []).Add(effect);
        return effect;
    }

    public void RemoveEffect(WidgetEffect effect) => effects?.Remove(effect);

    /// <summary>Draws the widget around its pivot, in design pixels.</summary>
    protected virtual void Draw(Batch batch)
    {
    }

    /// <summary>Draws on top of the children.</summary>
    protected virtual void DrawOver(Batch batch)
    {
    }

    /// <summary>Draws the children; a list skips those out of view.</summary>
    protected virtual void DrawChildren(Batch batch)
    {
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Widget child)
                child.DrawTree(batch);
            else
                DrawWorldObject(Children[i], batch);
        }
    }

    internal void DrawTree(Batch batch)
    {
        if (!IsActive || !IsVisible)
            return;

        float alpha = ShownAlpha;
        if (alpha < FaintestAlpha)
            return;

        // Disposing the scope restores everything that is set below.
        using Batch.Scope place = batch.Inside(ShownMatrix);
        batch.Fade(alpha);
        if (IsGrey)
            batch.Grey();

        (this as Button)?.DrawFocusFrame(batch);
        if (this is Button { IsHovered: true, HasHoverLight: true, IsUsable: true, IsFocusable: true })
            batch.Lighten(Button.HoverLight);

        DrawOwn(batch);

        // Each widget is drawn once more as light before the next covers it, so that dark outlines stay dark.
        if (batch.Light > 0)
        {
            using Batch.Scope light = batch.Glow(batch.Light);
            DrawOwn(batch);
        }

        if (IsClipping)
        {
            using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, ClipArea);
            DrawChildren(batch);
        }
        else
        {
            DrawChildren(batch);
        }

        DrawOver(batch);
    }

    private void DrawOwn(Batch batch)
    {
        Draw(batch);
        DrawGraphics(this, batch);
    }

    /// <summary>Transforms this widget's pixels to those of its parent, including effects.</summary>
    internal Matrix3x2 ShownMatrix
    {
        get
        {
            Vector2 place = LocalPosition * PixelsPerUnit;
            Matrix3x2 own = LocalScale == Vector2.One && LocalRotation == 0 && !FacesLeft
                ? Matrix3x2.CreateTranslation(place)
                : Turned(LocalScale * new Vector2(FacesLeft ? -1 : 1, 1), LocalRotation, Vector2.Zero, place);

            if (effects == null)
                return own;

            Vector2 middle = DrawnArea.Centre;
            for (int i = 0; i < effects.Count; i++)
            {
                WidgetEffect effect = effects[i];
                if (effect.Scale != Vector2.One || effect.Rotation != 0)
                    own = Turned(effect.Scale, effect.Rotation, middle, middle + effect.Shift) * own;
                else if (effect.Shift != Vector2.Zero)
                    own = Matrix3x2.CreateTranslation(effect.Shift) * own;
            }

            return own;
        }
    }

    private protected float ShownAlpha
    {
        get
        {
            float alpha = Alpha;
            if (effects != null)
            {
                for (int i = 0; i < effects.Count; i++)
                    alpha *= effects[i].Alpha;
            }

            return alpha;
        }
    }

    /// <summary>Draws figures and effects below a widget at their own position, in the same scale as in a battle.</summary>
    private void DrawWorldObject(SceneObject thing, Batch batch)
    {
        if (!thing.IsActive)
            return;

        DrawGraphics(thing, batch);
        for (int i = 0; i < thing.Children.Count; i++)
            DrawWorldObject(thing.Children[i], batch);
    }

    private void DrawGraphics(SceneObject thing, Batch batch)
    {
        for (int i = 0; i < thing.Components.Count; i++)
        {
            if (thing.Components[i] is not Graphic { IsEnabled: true } graphic)
                continue;

            if (!Matrix3x2.Invert(WorldMatrix, out Matrix3x2 toWidget))
                return;

            using Batch.Scope world = batch.Space(toWidget * Matrix3x2.CreateScale(PixelsPerUnit) * batch.View, Renderer.ART_UNIT);
            graphic.Draw(batch);
        }
    }

    private static Matrix3x2 Turned(Vector2 scale, float rotation, Vector2 about, Vector2 to)
    {
        (float sin, float cos) = rotation == 0 ? (0, 1) : MathF.SinCos(rotation * ToRadians);
        Matrix3x2 turn = new(scale.X * cos, scale.X * sin, -scale.Y * sin, scale.Y * cos, 0, 0);
        turn.Translation = to - Vector2.TransformNormal(about, turn);
        return turn;
    }
}
