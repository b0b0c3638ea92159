using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Reflects its object off walls, a limited number of times in each flight.</summary>
public sealed class HitActionBounceObject : BaseHitTriggerAction
{
    private Vector2 lastPosition;
    private int indexReflect;
    private int bouncedInStep;

    public required ValueConfigSearch MaxReflect { get; init; }

    public int BounceLayer { get; init; } = Layers.Ground;

    public float RaycastDistance { get; init; } = 10;

    protected override void OnEnabled() => BeforeEachPlay(() => (indexReflect, bouncedInStep, lastPosition) = (0, -1, Position));

    protected override void OnLateUpdate(float delta) => lastPosition = Position;

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        // A wall is made of several colliders; those that are touched in one step make one bounce.
        int step = Host.Current.Time.Steps;
        if ((BounceLayer & 1 << collider.Object.Layer) == 0 || bouncedInStep == step || indexReflect >= MaxReflect.Clone().IntFor(caster))
            return;

        Vector2 direction = Position == lastPosition ? Forward : (Position - lastPosition).Unit();
        // A ray from the centre of a low shot would pass over the floor that the shot touches, and hit a wall behind it.
        float radius = Get<Collider>().Bounds.Size.Y / 2;
        if (Physics.CircleCast(lastPosition, radius, direction * RaycastDistance, BounceLayer) is not { } wall)
            return;

        (indexReflect, bouncedInStep) = (indexReflect + 1, step);
        Object.Forward = Vector2.Reflect(direction, wall.Normal);
        Base.Movement.SetDirection(Vector2.Reflect(direction, wall.Normal));
    }
}
