using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Keeps a patrolling flyer at its height and on its way, except while it is stunned. Inside a wall it is neither aimed at nor
/// hurt, so that it never dies where its chest could not be reached.
/// </summary>
public sealed class CruiseOverhead : CharacterBehaviour
{
    private const float WallGap = 0.6f;

    private readonly ValueConfigSearch height = new("[Enemy7003]FlightHeight");
    private IDisposable? targeting;
    private IDisposable? damage;

    /// <summary>It is lifted before its entrance, since spawn points lie on the floor. A kinematic body passes through walls.</summary>
    public override void OnActive(ActorBase actor)
    {
        Active = true;
        actor.Locks.SetBodyKind(BodyKind.Kinematic);
        actor.SetPosition(actor.Position with { Y = height.FloatValue - (actor.GetMidPos().Y - actor.Position.Y) });
    }

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active || actor.IsDead || actor.MoveHandler is not { } mover)
            return;

        if (!actor.IsActivated || actor.Tagger.HasTag(ETag.Stun))
            mover.Stop();
        else
            mover.Move(Vector2.UnitX);

        actor.SetFacing(1);
        SetSheltered(actor, Steering.Touches(actor.GetMidPos(), WallGap, Layers.Ground));
    }

    public override void OnDestroy(ActorBase actor) => SetSheltered(actor, false);

    private void SetSheltered(ActorBase actor, bool isSheltered)
    {
        if (isSheltered)
        {
            targeting ??= actor.Locks.Targeting.Hold();
            damage ??= actor.Locks.Damage.Hold();
            return;
        }

        targeting?.Dispose();
        damage?.Dispose();
        (targeting, damage) = (null, null);
    }
}
