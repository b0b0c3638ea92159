using System.Numerics;

namespace Engine;

/// <summary>
/// A visible component of the world. Graphics are sorted by layer, then by order, then by the time they were
/// enabled. Visibility is calculated from the camera, so it also works without a window.
/// </summary>
public abstract class Graphic : Component
{
    private Renderer? renderer;

    /// <summary>Lower layers are drawn first. The game defines their meaning.</summary>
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

    /// <summary>Lower numbers are drawn first within the layer.</summary>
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

    /// <summary>Multiplied with all colours of the graphic.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>The bounds in world space.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Whether any part is visible in this window or in one with the usual aspect ratio. Always true on screens.</summary>
    public bool IsVisible => IsEnabled && (renderer == null || Host.Current.Camera.Sees(Bounds));

    /// <summary>Raised when it enters the view, but not before the end of the frame in which it was enabled.</summary>
    public event Action? BecameVisible;

    /// <summary>Raised when it leaves the view. Not raised for a graphic that was never visible.</summary>
    public event Action? BecameInvisible;

    /// <summary>Visibility is tracked only for graphics with listeners, so tiles and scenery cost nothing.</summary>
    internal bool IsWatched => BecameVisible != null || BecameInvisible != null;

    internal bool WasVisible { get; set; }

    /// <summary>Determines the position among all graphics.</summary>
    internal ulong SortKey { get; set; }

    /// <summary>Draws the graphic in world units.</summary>
    public abstract void Draw(Batch batch);

    protected override void OnEnabled()
    {
        WasVisible = false;
        FindRenderer();
    }

    protected override void OnDisabled() => LeaveRenderer();

    internal override void OnAncestorChanged()
    {
        bool isInWorld = Object.FindAbove<IDrawsGraphics>() == null;
        if (isInWorld == (renderer != null))
            return;

        LeaveRenderer();
        FindRenderer();
    }

    /// <summary>The world bounds of a rectangle in the object's local space.</summary>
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

    /// <summary>A graphic below a widget is drawn by that.</summary>
    private void FindRenderer()
    {
        if (Object.FindAbove<IDrawsGraphics>() != null)
            return;

        renderer = Host.Current.Renderer;
        renderer.Add(this);
    }

    private void LeaveRenderer()
    {
        renderer?.Remove(this);
        renderer = null;
    }

    internal void ReportVisibility() => (WasVisible ? BecameVisible : BecameInvisible)?.Invoke();
}
