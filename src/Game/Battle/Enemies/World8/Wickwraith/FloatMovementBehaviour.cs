using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Hovers down and up around the place where the actor's behaviours started. A lock on its movement holds it still.</summary>
public sealed class FloatMovementBehaviour : CharacterBehaviour
{
    private const float TurnDistance = 0.2f;

    private Vector2 upper;
    private Vector2 lower;
    private bool isMoveUp;

    /// <summary>Half the height of the hover.</summary>
    public ValueConfigSearch OffsetY { get; init; } = new("[{0}]Float_OffsetY");

    public override void OnActive(ActorBase actor)
    {
        Vector2 offset = new(0, OffsetY.For(actor));
        (Active, upper, lower) = (true, actor.Position + offset, actor.Position - offset);
    }

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active || actor.Locks.Movement.IsHeld)
            return;

        Vector2 offset = (isMoveUp ? upper : lower) - actor.Position;
        if (offset.Length() < TurnDistance)
            isMoveUp = !isMoveUp;
        else
            actor.Position += offset.Unit() * MathF.Min(actor.GetStatValue(StatKey.SpeedMove) * GameTime.Delta, offset.Length());
    }
}
