using System.Numerics;

namespace Engine;

/// <summary>A line, beam or trail through any number of points. Fewer than two show nothing.</summary>
public class LineGraphic : Graphic
{
    private Vector2[] points = new Vector2[2];
    private int count;

    /// <summary>In world units.</summary>
    public float Width { get; set; } = 0.1f;

    /// <summary>The colour of both edges, if any.</summary>
    public Color? Rim { get; set; }

    /// <summary>Drawn along the line instead of a plain colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>The length after which the sprite repeats, or 0 to stretch it over the whole line.</summary>
    public float TileLength { get; set; }

    /// <summary>The colour of the sprite at the last point.</summary>
    public Color? EndTint { get; set; }

    public bool IsGlow { get; set; }

    /// <summary>Whether points are in world space. Otherwise they move with the object.</summary>
    public bool IsInWorld { get; set; } = true;

    /// <summary>The number of points. New ones are at the origin.</summary>
    public int Count
    {
        get => count;
        set
        {
            if (value > points.Length)
                Array.Resize(ref points, Math.Max(value, points.Length * 2));

            if (value > count)
                points.AsSpan(count, value - count).Clear();

            count = value;
        }
    }

    public ref Vector2 this[int index] => ref points.AsSpan(0, count)[index];

    public ReadOnlySpan<Vector2> Points => points.AsSpan(0, count);

    public override Bounds Bounds
    {
        get
        {
            if (count == 0)
                return Bounds.Around(Position, Vector2.Zero);

            Vector2 low = points[0];
            Vector2 high = low;

            foreach (Vector2 point in Points)
                (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));

            Bounds bounds = new Bounds(low, high).GrownBy(Width / 2);
            return IsInWorld ? bounds : BoundsOf(bounds);
        }
    }

    public void Set(params ReadOnlySpan<Vector2> newPoints)
    {
        Count = newPoints.Length;
        newPoints.CopyTo(points);
    }

    public override void Draw(Batch batch)
    {
        Matrix3x2 matrix = IsInWorld ? Matrix3x2.Identity : Object.DrawMatrix;

        if (Sprite is { } sprite)
            batch.Ribbon(sprite, matrix, Points, Width, Tint, EndTint, TileLength, IsGlow);
        else
            batch.Line(matrix, Points, Width, Tint, Rim, isGlow: IsGlow);
    }
}
