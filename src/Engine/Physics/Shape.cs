using System.Numerics;

namespace Engine;

/// <summary>The shape of a collider: an axis-aligned box, a circle, or a line with a width.</summary>
internal readonly struct Shape
{
    private Shape(Vector2 centre, Vector2 half, float radius, float halfWidth, bool isLine)
    {
        Centre = centre;
        Half = half;
        Radius = radius;
        HalfWidth = halfWidth;
        IsLine = isLine;
    }

    public Vector2 Centre { get; }

    /// <summary>For a box half its size, for a circle zero, for a line the vector from its centre to its end.</summary>
    public Vector2 Half { get; }

    public float Radius { get; }

    public float HalfWidth { get; }

    public bool IsLine { get; }

    /// <summary>The unit normal of a line.</summary>
    public Vector2 Normal => Half.LengthSquared() < 1e-12f ? Vector2.UnitY : Vector2.Normalize(new Vector2(-Half.Y, Half.X));

    public Bounds Bounds
    {
        get
        {
            Vector2 reach = IsLine ? new(Reach(Vector2.UnitX), Reach(Vector2.UnitY)) : Half + new Vector2(Radius);
            return new Bounds(Centre - reach, Centre + reach);
        }
    }

    public static Shape Box(Vector2 centre, Vector2 size) => new(centre, Vector2.Abs(size) / 2, 0, 0, false);

    public static Shape Circle(Vector2 centre, float radius) => new(centre, Vector2.Zero, MathF.Abs(radius), 0, false);

    public static Shape Point(Vector2 at) => new(at, Vector2.Zero, 0, 0, false);

    public static Shape Line(Vector2 from, Vector2 to, float width) =>
        new((from + to) / 2, (to - from) / 2, 0, MathF.Abs(width) / 2, true);

    /// <summary>The nearest point of the shape, or the point itself if it is inside.</summary>
    public Vector2 NearestTo(Vector2 point)
    {
        Vector2 away = point - Centre;

        if (IsLine)
        {
            Vector2 up = Normal;
            Vector2 right = new(up.Y, -up.X);
            float length = Half.Length();
            return Centre + right * Math.Clamp(Vector2.Dot(away, right), -length, length)
                + up * Math.Clamp(Vector2.Dot(away, up), -HalfWidth, HalfWidth);
        }

        Vector2 core = Vector2.Clamp(away, -Half, Half);
        Vector2 beyond = away - core;
        float distance = beyond.Length();
        return distance <= Radius ? point : Centre + core + beyond * (Radius / distance);
    }

    public Shape MovedTo(Vector2 centre) => new(centre, Half, Radius, HalfWidth, IsLine);

    /// <summary>The extent of the shape from its centre along a unit vector.</summary>
    public float Reach(Vector2 axis) => IsLine
        ? MathF.Abs(Vector2.Dot(Half, axis)) + HalfWidth * MathF.Abs(Vector2.Dot(Normal, axis))
        : Vector2.Dot(Half, Vector2.Abs(axis)) + Radius;
}
