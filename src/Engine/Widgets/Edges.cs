namespace Engine;

/// <summary>Distances at the four sides of a rectangle, in design pixels.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }

    public Edges(float sideways, float upright) : this(sideways, upright, sideways, upright) { }

    public float Width => Left + Right;

    public float Height => Top + Bottom;

    public static implicit operator Edges(float all) => new(all);
}
