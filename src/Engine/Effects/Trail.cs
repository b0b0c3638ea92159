using System.Numerics;

namespace Engine;

/// <summary>The recent path of an object as a line that becomes thinner and fades out.</summary>
public sealed class Trail : Graphic
{
    private const int Points = 12;

    private readonly Vector2[] points = new Vector2[Points];
    private int count;
    private float due;

    /// <summary>Drawn along the path, with its left end at the object.</summary>
    public required Sprite Sprite { get; init; }

    /// <summary>How long a point of the path is visible.</summary>
    public float Seconds { get; init; } = 0.15f;

    /// <summary>The width at the object, in world units.</summary>
    public float Width { get; init; } = 0.16f;

    public bool IsGlow { get; init; } = true;

    public override TimeKind Time => base.Time == TimeKind.Real ? TimeKind.Real : TimeKind.Game;

    public override Bounds Bounds
    {
        get
        {
            Vector2 low = Position;
            Vector2 high = low;

            for (int i = 0; i < count; i++)
                (low, high) = (Vector2.Min(low, points[i]), Vector2.Max(high, points[i]));

            return new Bounds(low, high).GrownBy(Width);
        }
    }

    public override void Draw(Batch batch) =>
        batch.Ribbon(Sprite, Matrix3x2.Identity, points.AsSpan(0, count), Width, Tint, Tint.WithAlpha(0), isGlow: IsGlow);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        count = 0;
        due = 0;
    }

    protected override void OnLateUpdate(float delta)
    {
        due -= delta;

        if (due <= 0 || count == 0)
        {
            due = Seconds / Points;
            count = Math.Min(count + 1, Points);
            Array.Copy(points, 0, points, 1, count - 1);
        }

        points[0] = Object.DrawPosition;
    }
}
