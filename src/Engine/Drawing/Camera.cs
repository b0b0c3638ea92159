using System.Numerics;

namespace Engine;

/// <summary>
/// The player's view of the world: normally 20 units wide, with a height that depends on the window. It is a scene
/// object, so components and tweens can move it. Like other objects, it is drawn at a position interpolated between
/// two fixed steps, and so are its limits and its width, or the view would shake while they change.
/// </summary>
public sealed class Camera : SceneObject
{
    public const float HALF_WIDTH = 10;

    /// <summary>Half the height in a window with an aspect ratio of 16:9.</summary>
    public const float HALF_HEIGHT = 5.625f;

    private readonly Host host;
    private float shake;
    private float shakeSeconds;
    private float shakeTime;
    private Color flash;
    private float flashSeconds;
    private float flashTime;

    /// <summary>Kept until the view changes, because every bullet asks in every step whether it is seen.</summary>
    private Bounds? area;

    /// <summary>The width and the limits before the fixed step that last changed them.</summary>
    private (float HalfWidth, Bounds? Limits) previous;
    private int changedInStep = -1;

    internal Camera(Host host)
    {
        this.host = host;
        Engine.Scenes.Changing += Reset;
        host.Window.Resized += () => area = null;
    }

    /// <summary>The camera of this thread's host.</summary>
    public static Camera Main => Host.Current.Camera;

    /// <summary>The bounds to which the drawn view is clamped; the position itself is not. Null means no limit.</summary>
    public Bounds? Limits
    {
        get;
        set
        {
            RememberShape();
            (field, area) = (value, null);
        }
    }

    /// <summary>Half the visible width in units. The height depends on the window. A scene change resets it.</summary>
    public float ViewHalfWidth
    {
        get;
        set
        {
            RememberShape();
            (field, area) = (value, null);
        }
    } = HALF_WIDTH;

    /// <summary>Multiplies all shakes. 0 turns them off.</summary>
    public float ShakeFactor { get; set; } = 1;

    /// <summary>The area that counts as visible: the view, but at least its 16:9 shape.</summary>
    public Bounds Area => area ??= AreaAround(Position, ViewHalfWidth, MathF.Max(HeightOf(ViewHalfWidth), HALF_HEIGHT), Limits);

    /// <summary>The visible area, including shakes.</summary>
    public Bounds DrawnArea
    {
        get
        {
            (float halfWidth, Bounds? limits) = DrawnShape;
            Bounds area = AreaAround(DrawPosition, halfWidth, HeightOf(halfWidth), limits);
            return area.MovedBy(ShakeOffset);
        }
    }

    /// <summary>Transforms the world to window pixels.</summary>
    public Matrix3x2 View
    {
        get
        {
            Vector2 window = host.Window.Size;
            float scale = window.X / (2 * DrawnShape.HalfWidth);
            Vector2 centre = DrawnArea.Centre;
            return new Matrix3x2(scale, 0, 0, -scale, window.X / 2 - centre.X * scale, window.Y / 2 + centre.Y * scale);
        }
    }

    private (float HalfWidth, Bounds? Limits) DrawnShape
    {
        get
        {
            TimeKeeper time = host.Time;
            if (time.IsInStep || changedInStep != time.Steps)
                return (ViewHalfWidth, Limits);

            Bounds? limits = Limits is { } after && previous.Limits is { } before
                ? new Bounds(Vector2.Lerp(before.Min, after.Min, time.Blend), Vector2.Lerp(before.Max, after.Max, time.Blend))
                : Limits;
            return (float.Lerp(previous.HalfWidth, ViewHalfWidth, time.Blend), limits);
        }
    }

    private Vector2 ShakeOffset
    {
        get
        {
            if (shakeTime >= shakeSeconds)
                return Vector2.Zero;

            // The sum of two waves with different periods looks random, but is the same in every run.
            float left = 1 - shakeTime / shakeSeconds;
            float reach = shake * left * left * ShakeFactor;
            return new Vector2(MathF.Sin(shakeTime * 71), MathF.Sin(shakeTime * 93 + 1)) * reach;
        }
    }

    /// <summary>Whether any part of a rectangle is visible.</summary>
    public bool Sees(Bounds bounds) => Area.Overlaps(bounds);

    /// <summary>
    /// Shakes the view. The strength is the initial amplitude in units. A weaker shake does not replace a stronger
    /// one.
    /// </summary>
    public void Shake(float strength = 0.15f, float seconds = 0.3f)
    {
        float left = shakeTime < shakeSeconds ? shake * (1 - shakeTime / shakeSeconds) : 0;

        if (strength >= left)
            (shake, shakeSeconds, shakeTime) = (strength, seconds, 0);
    }

    /// <summary>Covers the view with a colour that fades out.</summary>
    public void Flash(Color color, float seconds = 0.2f) => (flash, flashSeconds, flashTime) = (color, seconds, 0);

    /// <summary>Converts a world position to window pixels.</summary>
    public Vector2 ToWindow(Vector2 world) => Vector2.Transform(world, View);

    /// <summary>Converts window pixels, such as a pointer's position, to a world position.</summary>
    public Vector2 FromWindow(Vector2 pixel)
    {
        Vector2 window = host.Window.Size;
        return DrawnArea.Centre + (pixel - window / 2) * new Vector2(1, -1) * (2 * DrawnShape.HalfWidth / window.X);
    }

    internal void DrawFlash(Batch batch)
    {
        if (flashTime < flashSeconds)
            batch.Rectangle(Matrix3x2.Identity, DrawnArea, flash.Faded(1 - flashTime / flashSeconds));
    }

    protected override void OnMoved() => area = null;

    protected override void OnLateUpdate(float delta)
    {
        shakeTime += delta;
        flashTime += delta;
    }

    private void Reset()
    {
        shakeSeconds = flashSeconds = 0;
        Limits = null;
        ViewHalfWidth = HALF_WIDTH;
        Teleport(Vector2.Zero);
    }

    /// <summary>Before a change of the width or the limits. A change outside a fixed step is shown at once.</summary>
    private void RememberShape()
    {
        TimeKeeper time = host.Time;
        if (!time.IsInStep)
            changedInStep = -1;
        else if (changedInStep != time.Steps)
            (changedInStep, previous) = (time.Steps, (ViewHalfWidth, Limits));
    }

    /// <summary>Half the height that the window shows with this half width.</summary>
    private float HeightOf(float halfWidth) => halfWidth * host.Window.Size.Y / host.Window.Size.X;

    private static Bounds AreaAround(Vector2 centre, float halfWidth, float halfHeight, Bounds? limits)
    {
        Vector2 half = new(halfWidth, halfHeight);

        if (limits is { } room)
            centre = new Vector2(
                Keep(centre.X, room.Left + half.X, room.Right - half.X),
                Keep(centre.Y, room.Bottom + half.Y, room.Top - half.Y));

        return new Bounds(centre - half, centre + half);
    }

    /// <summary>A view that is larger than its limits is centred in them.</summary>
    private static float Keep(float value, float low, float high) => low > high ? (low + high) / 2 : Math.Clamp(value, low, high);
}
