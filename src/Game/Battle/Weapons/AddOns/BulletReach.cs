using System.Numerics;

namespace Game.Battle;

/// <summary>Ends the flight of its bullet after a number of units. The bullet shrinks over the last of them.</summary>
public sealed class BulletReach(float distance) : Component
{
    private const float ShrinksOver = 0.2f;

    private Vector2 start;
    private Vector2 size;

    protected override void OnEnabled() => (start, size) = (Position, Object.LocalScale);

    protected override void OnFixedUpdate(float step)
    {
        float left = 1 - Vector2.Distance(start, Position) / distance;
        if (left <= 0)
            Object.SetActive(false);
        else if (left < ShrinksOver)
            Object.LocalScale = size * (left / ShrinksOver);
    }
}
