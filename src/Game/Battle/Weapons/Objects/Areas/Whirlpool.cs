/*
 * Drags enemies by changing their positions directly. Open places the object, activates it and
 * hands the duration to the base class, whose fixed step runs after the pull. Each step finds
 * colliders within the configured radius, filters their actors with CanPull and moves them in
 * Pull. The object's scale does not affect that radius, so the reach is full from the start.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Pulls ordinary enemies towards its middle: flyers in a straight line, walkers along their floor. It deals no damage.</summary>
public sealed class Whirlpool : AutoDestroyObject
{
    public const string Address = "Bullet/Whirlpool";

    /// <summary>An enemy is pulled no nearer than this to the middle, or to a wall.</summary>
    private const float Clearance = 0.5f;

    private const float GrowSeconds = 0.2f;

    private readonly ValueConfigSearch radius = new("[SharkGun]Whirlpool_Radius");
    private readonly ValueConfigSearch speed = new("[SharkGun]Whirlpool_Speed");
    private readonly List<Collider> colliders = [];
    private double opened;

    public void Open(Vector2 position, float seconds)
    {
        Object.Teleport(position);
        Object.LocalScale = new Vector2(0.1f);
        Object.SetActive(true);
        SetDuration(seconds);
        opened = Clock.Now;
    }

    protected override void OnFixedUpdate(float step)
    {
        float age = (float)(Clock.Now - opened);
        // Grows at the start and shrinks at the end: with a TimeDestroy of 3, the scale is 0.5 at
        // ages 0.1 and 2.9, and 1 between 0.2 and 2.8.
        Object.LocalScale = new Vector2(Math.Clamp(MathF.Min(age, TimeDestroy - age) / GrowSeconds, 0.1f, 1));

        Physics.OverlapCircle(Position, radius.FloatValue, colliders, Layers.EnemyHitBox);
        foreach (Collider collider in colliders)
        {
            if (collider.Object.FindAbove<ActorBase>() is { } actor && CanPull(actor))
                Pull(actor);
        }

        base.OnFixedUpdate(step);
    }

    private static bool CanPull(ActorBase actor) =>
        actor is { IsDead: false, IsActivated: true, IsOrdinaryEnemy: true, Locks.Body.IsHeld: false }
        && actor.GetCharacterType() == ECharacterType.Enemy
        && actor.GetBody().Kind == BodyKind.Dynamic;

    private void Pull(ActorBase actor)
    {
        Vector2 offset = Position - actor.GetMidPos();
        if (!actor.Tagger.HasTag(ETag.EnemyFly))
            offset.Y = 0;

        // Caps the step to prevent overshooting: at an offset of 0.55 at most 0.05 is left to
        // move, and below 0.5 the result is negative, so nothing moves.
        float distance = MathF.Min(speed.FloatValue * GameTime.Delta, offset.Length() - Clearance);
        // The ray reaches Clearance beyond the step, which keeps the actor's middle that far from
        // a wall.
        if (distance > 0 && Physics.Ray(actor.GetMidPos(), offset.Unit() * (distance + Clearance), Layers.Ground) == null)
            actor.Position += offset.Unit() * distance;
    }
}
