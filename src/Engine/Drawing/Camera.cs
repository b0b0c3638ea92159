using System.Numerics;

namespace Engine;

/// <summary>
/// The player's view of the world: usually 20 units wide, and as high as the window's shape makes it. It is an object like
/// others, so it can be moved by components, tweens and steps, and is drawn between its last two poses.
/// </summary>
public sealed class Camera : SceneObject
{
    public const float HALF_WIDTH = 10;

    /// <summary>Half the height in a window of the usual shape, 16 by 9.</summary>
    public const float HALF_HEIGHT = 5.625f;

    private readonly Host host;
    private float shake;
    private float shakeSeconds;
    private float shakeTime;
    private Color flash;
    private float flashSeconds;
    private float flashTime;

    internal Camera(Host host)
    {
        this.host = host;
        Engine.Scenes.Changing += Reset;
    }

    /// <summary>The camera of this thread's host.</summary>
    public static Camera Main => Host.Current.Camera;

    /// <summary>The bounds to which the drawn view is clamped; the position itself is not. Null means no limit.</summary>
    public Bounds? Limits { get; set; }

    /// <summary>Half the visible width in units; the height follows from the window. A scene change resets it.</summary>
    public float ViewHalfWidth { get; set; } = HALF_WIDTH;

    /// <summary>Multiplies all shaking; 0 turns it off.</summary>
    public float ShakeFactor { get; set; } = 1;

    /// <summary>The area that counts as visible: the view, but at least its 16:9 shape.</summary>
    public Bounds Area => AreaAround(Position, MathF.Max(HalfHeight, HALF_HEIGHT));

    /// <summary>What the window shows right now, shaking included.</summary>
    public Bounds DrawnArea
    {
        get
        {
            Bounds area = AreaAround(DrawPosition, HalfHeight);
            return area.MovedBy(ShakeOffset);
        }
    }

    /// <summary>From the world to the window's pixels.</summary>
    public Matrix3x2 View
    {
        get
        {
            Vector2 window = host.Window.Size;
            float scale = window.X / (2 * ViewHalfWidth);
            Vector2 centre = DrawnArea.Centre;
            return new Matrix3x2(scale, 0, 0, -scale, window.X / 2 - centre.X * scale, window.Y / 2 + centre.Y * scale);
        }
    }

    private float HalfHeight => ViewHalfWidth * host.Window.Size.Y / host.Window.Size.X;

    private Vector2 ShakeOffset
    {
        get
        {
            if (shakeTime >= shakeSeconds)
                return Vector2.Zero;

            // Two waves that never meet look like chance and repeat in every run.
            float left = 1 - shakeTime / shakeSeconds;
            float reach = shake * left * left * ShakeFactor;
            return new Vector2(MathF.Sin(shakeTime * 71), MathF.Sin(shakeTime * 93 + 1)) * reach;
        }
    }

    /// <summary>Whether anything of a rectangle is in sight.</summary>
    public bool Sees(Bounds bounds) => Area.Overlaps(bounds);

    /// <summary>Shakes the picture, in units at the start; a weaker shake does not replace a stronger one.</summary>
    public void Shake(float strength = 0.15f, float seconds = 0.3f)
    {
        float left = shakeTime < shakeSeconds ? shake * (1 - shakeTime / shakeSeconds) : 0;

        if (strength >= left)
            (shake, shakeSeconds, shakeTime) = (strength, seconds, 0);
    }

    /// <summary>Covers the picture with a colour that fades away.</summary>
    public void Flash(Color color, float seconds = 0.2f) => (flash, flashSeconds, flashTime) = (color, seconds, 0);

    /// <summary>From the world to the window's pixels.</summary>
    public Vector2 ToWindow(Vector2 world) => Vector2.Transform(world, View);

    /// <summary>From the window's pixels, such as a pointer's, to the world.</summary>
    public Vector2 FromWindow(Vector2 pixel)
    {
        Vector2 window = host.Window.Size;
        return DrawnArea.Centre + (pixel - window / 2) * new Vector2(1, -1) * (2 * ViewHalfWidth / window.X);
    }

    internal void DrawFlash(Batch batch)
    {
        if (flashTime < flashSeconds)
            batch.Rectangle(Matrix3x2.Identity, DrawnArea, flash.Faded(1 - flashTime / flashSeconds));
    }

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

    private Bounds AreaAround(Vector2 centre, float halfHeight)
    {
        Vector2 half = new(ViewHalfWidth, halfHeight);

        if (Limits is { } limits)
            centre = new Vector2(
                Keep(centre.X, limits.Left + half.X, limits.Right - half.X),
                Keep(centre.Y, limits.Bottom + half.Y, limits.Top - half.Y));

        return new Bounds(centre - half, centre + half);
    }

    /// <summary>A view larger than its limits stands in their middle.</summary>
    private static float Keep(float value, float low, float high) => low > high ? (low + high) / 2 : Math.Clamp(value, low, high);
}
