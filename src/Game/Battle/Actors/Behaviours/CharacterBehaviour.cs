namespace Game.Battle;

/// <summary>A small rule of an actor, such as aiming, firing or following. Each actor has its own instances.</summary>
public abstract class CharacterBehaviour
{
    protected bool Active { get; set; }

    /// <summary>Called once before the actor starts.</summary>
    public virtual void SetUp(ActorBase actor)
    {
    }

    public virtual void OnActive(ActorBase actor)
    {
    }

    /// <summary>Also called right after <see cref="OnDead"/>.</summary>
    public virtual void OnDeactivate(ActorBase actor) => Active = false;

    public virtual void OnDead(ActorBase actor)
    {
    }

    public virtual void OnGetHit(ActorBase actor)
    {
    }

    /// <summary>Called in each fixed step, whether or not the actor is active.</summary>
    public virtual void OnUpdate(ActorBase actor)
    {
    }

    /// <summary>Called when the actor is removed or gets new behaviours.</summary>
    public virtual void OnDestroy(ActorBase actor)
    {
    }
}
