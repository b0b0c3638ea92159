using System.Numerics;

namespace Game.Battle;

/// <summary>Places its items evenly on a circle in the world, each pointing outwards. The items do not hang on it.</summary>
public abstract class ObjectSpawnAmountCircle<T> : ObjectSpawnAmount<T> where T : Component
{
    public float Radius { get; set; }

    /// <summary>Degrees of the first item.</summary>
    public float AngleStart { get; set; }

    /// <summary>The centre of the circle in the world.</summary>
    public Vector2 Centre { get; set; }

    public void SetRadius(float radius) => Radius = radius;

    public void SetAngleStart(float angleStart) => AngleStart = angleStart;

    public void SetPosition(Vector2 position) => Centre = position;

    public override IReadOnlyList<T> SpawnItem(int amount, float size, Action<T>? callback)
    {
        T[] taken = TakeItems(amount, size, AngleStart, Object.Parent);
        foreach (T item in taken)
            item.Object.Teleport(Centre + item.Forward * Radius);
        foreach (T item in taken)
            callback?.Invoke(item);
        return Items;
    }
}

/// <summary>The plain circle of skill objects.</summary>
public sealed class ObjectSpawnCharacterObjectCircle : ObjectSpawnAmountCircle<CharacterObjectBase>;
