namespace Game.Battle;

/// <summary>Base of components that do something for an actor between a beginning and an end.</summary>
public abstract class ActorAction : Component
{
    public abstract void Begin(ActorBase owner);

    public abstract void End(ActorBase owner);
}
