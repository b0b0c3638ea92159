using System.Numerics;

namespace Game.Core;

public interface IGetPositionByAngle
{
    /// <param name="angle">In degrees.</param>
    Vector2 GetPosition(float angle);
}

/// <summary>Calculates points on an ellipse around its object. Angle 0 is the top; angles increase clockwise.</summary>
public sealed class EllipseObject : Component, IGetPositionByAngle
{
    public float SizeX { get; set; } = 1;

    public float SizeY { get; set; } = 2;

    public Vector2 GetPosition(float angle)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return Position + new Vector2(sin * SizeX, cos * SizeY);
    }
}

/// <summary>Places copies of a template at equal angles.</summary>
public class GenObjectByAngle : Component
{
    private readonly List<SceneObject> copies = [];

    public required string Prefab { get; init; }

    public required int Amount { get; init; }

    /// <summary>Replaces the copies created before.</summary>
    public void TestGen()
    {
        foreach (SceneObject copy in copies)
            copy.Destroy();

        copies.Clear();

        for (int i = 0; i < Amount; i++)
        {
            SceneObject copy = Object.Add(Host.Current.Templates.Create(Prefab));
            Place(copy, i * 360f / Amount);
            copies.Add(copy);
        }
    }

    protected virtual void Place(SceneObject copy, float angle) => copy.Position = Get<IGetPositionByAngle>().GetPosition(angle);
}
