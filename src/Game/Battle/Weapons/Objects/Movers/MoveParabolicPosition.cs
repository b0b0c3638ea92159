using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Throws its object to a point in an arc, nose first.</summary>
public sealed class MoveParabolicPosition : Component
{
    private const float SmallestSpan = 0.001f;

    private Stat? speed;
    private Vector2 start;
    private Vector2 target;

    /// <summary>How far the middle of the arc lies above the straight line.</summary>
    public float ArcHeight { get; set; } = 1;

    /// <summary>The distance that counts as arrived.</summary>
    public float MinThreshold { get; init; } = 0.2f;

    public bool HasReachedTarget { get; private set; }

    /// <param name="speed">The horizontal speed; modifiers that it has now become part of its base.</param>
    public void Move(Stat speed, Vector2 targetPos)
    {
        speed.BaseValue = speed.Value;
        (this.speed, start, target, HasReachedTarget) = (speed, Position, targetPos, false);
    }

    public void Reset() => HasReachedTarget = false;

    protected override void OnFixedUpdate(float step)
    {
        if (speed == null || HasReachedTarget)
            return;

        Vector2 next = NextPosition(speed.Value * step);
        Object.Forward = next - Position;
        Position = next;
        HasReachedTarget = Vector2.Distance(next, target) <= MinThreshold;
    }

    private Vector2 NextPosition(float reach)
    {
        float span = target.X - start.X;
        if (MathF.Abs(span) < SmallestSpan)
            return Position with { Y = Position.Y + Math.Clamp(target.Y - Position.Y, -reach, reach) };

        float x = Position.X + Math.Clamp(target.X - Position.X, -reach, reach);
        float share = Math.Clamp((x - start.X) / span, 0, 1);
        return new Vector2(x, float.Lerp(start.Y, target.Y, share) + ArcHeight * 4 * share * (1 - share));
    }
}
