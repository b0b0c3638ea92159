using System.Numerics;

namespace Engine;

/// <summary>
/// Something of the world that can be seen. Graphics are drawn by layer, then by order, then as they were enabled.
/// Whether one is visible is computed from the camera, so it holds without a window too.
/// </summary>
public abstract class Graphic : Component
{
    private Renderer? renderer;

    /// <summary>Low numbers lie behind; the game gives them their meaning.</summary>
    public int DrawLayer
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            renderer?.Resort(this);
        }
    }

    /// <summary>Within the layer, low numbers lie behind.</summary>
    public int Order
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            renderer?.Resort(this);
        }
    }

    /// <summary>Multiplies the colours of all that is drawn.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Its bounds in world space.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Whether any of it can be seen in a window of the usual shape, or in this one. On a screen it always counts as seen.</summary>
    public bool IsVisible => IsEnabled && (renderer == null || Host.Current.Camera.Sees(Bounds));

    /// <summary>Raised when it enters the view, at the earliest at the end of the frame in which it was enabled.</summary>
    public event Action? BecameVisible;

    /// <summary>Raised when it leaves the view; never for a graphic that was not visible.</summary>
    public event Action? BecameInvisible;

    /// <summary>Visibility is tracked only for graphics with listeners, so tiles and scenery cost nothing.</summary>
    internal bool IsWatched => BecameVisible != null || BecameInvisible != null;

    internal bool WasVisible { get; set; }

    /// <summary>Its place among all others.</summary>
    internal ulong SortKey { get; set; }

    /// <summary>Draws with a view in which units are those of the world.</summary>
    public abstract void Draw(Batch batch);

    protected override void OnEnabled()
    {
        WasVisible = false;

        if (Object.FindAbove<IDrawsGraphics>() != null)
            return;

        renderer = Host.Current.Renderer;
        renderer.Add(this);
    }

    protected override void OnDisabled()
    {
        renderer?.Remove(this);
        renderer = null;
    }

    /// <summary>What a rectangle of the object's own space covers in the world.</summary>
    protected Bounds BoundsOf(Bounds local)
    {
        Matrix3x2 world = Object.WorldMatrix;
        Vector2 half = local.Size / 2;
        Vector2 reach = new(
            MathF.Abs(world.M11) * half.X + MathF.Abs(world.M21) * half.Y,
            MathF.Abs(world.M12) * half.X + MathF.Abs(world.M22) * half.Y);
        Vector2 centre = Vector2.Transform(local.Centre, world);
        return new Bounds(centre - reach, centre + reach);
    }

    internal void ReportVisibility() => (WasVisible ? BecameVisible : BecameInvisible)?.Invoke();
}
