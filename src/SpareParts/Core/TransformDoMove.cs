using System.Numerics;

namespace Game.Core;

public enum EMoveStart
{
    /// <summary>Jumps to the given position and moves back to the original one.</summary>
    FROM,

    /// <summary>Moves to the given position.</summary>
    TO,
}

/// <summary>Moves its object each time it is enabled, also while the battle is paused. Positions are in world space.</summary>
public sealed class TransformDoMove : Component
{
    private static readonly TweenProperty<SceneObject> Place =
        new(target => target.Position, (target, value) => target.Position = value);

    public EMoveStart MoveStart { get; init; }

    public required Vector2 Destination { get; init; }

    public float Duration { get; init; } = 1;

    public Ease Ease { get; init; } = Ease.OutBounce;

    public float DelayBefore { get; init; }

    public int LoopTime { get; init; } = 1;

    public LoopKind LoopType { get; init; }

    protected override void OnEnabled()
    {
        Vector2 endPosition = MoveStart == EMoveStart.TO ? Destination : Position;

        if (MoveStart == EMoveStart.FROM)
            Position = Destination;

        Tween tween = Tweens.To(Object, Place, endPosition, Duration)
            .With(Ease).After(DelayBefore).Repeat(LoopType, LoopTime).On(TimeKind.Real);
        Undo(tween.Stop);
    }
}
