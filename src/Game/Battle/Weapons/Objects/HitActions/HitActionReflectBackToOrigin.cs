/*
 * Turns the object's movement against its current facing on each hit, and raises a flag for
 * subclasses that is cleared before each flight.
 */
namespace Game.Battle;

/// <summary>Sends its object back the way it came.</summary>
public class HitActionReflectBackToOrigin : BaseHitTriggerAction
{
    public bool IsBacking { get; private set; }

    protected override void OnEnabled()
    {
        IsBacking = false;
        BeforeEachPlay(() => IsBacking = false);
    }

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        Base.Movement.SetDirection(-Forward);
        IsBacking = true;
    }
}
