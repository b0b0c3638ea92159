using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Throws its object to a point in an arc, nose first.</summary>
public sealed class MoveParabolicPosition : Component
{
    private const float SmallestSpan = 0.001f;

    private Stat? speed;
    private Vector2 startPos;
    private Vector2 targetPos;

    /// <summary>How far the middle of the arc lies above the straight line.</summary>
    public float ArcHeight { get; set; } = 1;

    /// <summary>The distance that counts as arrived.</summary>
    public float MinThreshold { get; init; } = 0.2f;

    public bool ReachTarget { get; private set; }

    /// <param name="speed">The horizontal speed; modifiers that it has now become part of its base.</param>
    public void Move(Stat speed, Vector2 targetPos)
    {
        speed.BaseValue = speed.Value;
        (this.speed, startPos, this.targetPos, ReachTarget) = (speed, Position, targetPos, false);
    }

    public void Reset() => ReachTarget = false;

    protected override void OnFixedUpdate(float step)
    {
        if (speed == null || ReachTarget)
            return;

        Vector2 next = NextPosition(speed.Value * step);
        Object.Forward = next - Position;
        Position = next;
        ReachTarget = Vector2.Distance(next, targetPos) <= MinThreshold;
    }

    private Vector2 NextPosition(float reach)
    {
        float span = targetPos.X - startPos.X;
        if (MathF.Abs(span) < SmallestSpan)
            return Position with { Y = Position.Y + Math.Clamp(targetPos.Y - Position.Y, -reach, reach) };

        float x = Position.X + Math.Clamp(targetPos.X - Position.X, -reach, reach);
        float share = Math.Clamp((x - startPos.X) / span, 0, 1);
        return new Vector2(x, float.Lerp(startPos.Y, targetPos.Y, share) + ArcHeight * 4 * share * (1 - share));
    }
}
