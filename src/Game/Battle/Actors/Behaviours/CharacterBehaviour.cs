namespace Game.Battle;

/// <summary>A small rule that goes with an actor through its life: aim, fire, follow. Each actor has one of its own.</summary>
public abstract class CharacterBehaviour
{
    protected bool Active { get; set; }

    /// <summary>Once, before the actor starts.</summary>
    public virtual void SetUp(ActorBase actor)
    {
    }

    public virtual void OnActive(ActorBase actor)
    {
    }

    /// <summary>Also right after <see cref="OnDead"/>.</summary>
    public virtual void OnDeactivate(ActorBase actor) => Active = false;

    public virtual void OnDead(ActorBase actor)
    {
    }

    public virtual void OnGetHit(ActorBase actor)
    {
    }

    /// <summary>In each fixed step, whether or not the actor is active.</summary>
    public virtual void OnUpdate(ActorBase actor)
    {
    }

    /// <summary>The actor is gone, or is given new rules.</summary>
    public virtual void OnDestroy(ActorBase actor)
    {
    }
}
