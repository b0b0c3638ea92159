using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Reflects its object off walls, a limited number of times in each flight.</summary>
public sealed class HitActionBounceObject : BaseHitTriggerAction
{
    private Vector2? lastPosition;
    private int indexReflect;
    private int bouncedInStep = -1;

    public required ValueConfigSearch MaxReflect { get; init; }

    public int BounceLayer { get; init; } = Layers.Ground;

    public float RaycastDistance { get; init; } = 10;

    /// <summary>
    /// An object that starts a new flight where it is, such as a ball that leaves its ring, still comes from its last position.
    /// </summary>
    protected override void OnEnabled()
    {
        lastPosition = null;
        BeforeEachPlay(() => (indexReflect, lastPosition) = (0, lastPosition ?? Position));
    }

    protected override void OnLateUpdate(float delta) => lastPosition = Position;

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        // A wall is made of several colliders; those that are touched in one step make one bounce.
        int step = Host.Current.Time.Steps;
        if ((BounceLayer & 1 << collider.Object.Layer) == 0 || bouncedInStep == step || indexReflect >= MaxReflect.Clone().IntFor(caster))
            return;

        Vector2 from = lastPosition ?? Position;
        Vector2 direction = Position == from ? Forward : (Position - from).Unit();
        // A ray from the centre of a low shot would pass over the floor that the shot touches, and hit a wall behind it.
        float radius = Get<Collider>().Bounds.Size.Y / 2;
        if (Physics.CircleCast(from, radius, direction * RaycastDistance, BounceLayer) is not { } wall)
            return;

        (indexReflect, bouncedInStep) = (indexReflect + 1, step);
        Object.Forward = Vector2.Reflect(direction, wall.Normal);
        Base.Movement.SetDirection(Vector2.Reflect(direction, wall.Normal));
    }
}
