namespace Game.Battle;

/// <summary>A part of a model that is given the actor which owns the model.</summary>
public interface IActorChainResponsibility
{
    void Setup(ActorBase actor);
}

/// <summary>Gives the actor the points of its model from which it looks and aims.</summary>
public sealed class AnimationHandlerLinkedTransform : Component, IActorChainResponsibility
{
    public required SceneObject AimTransform { get; init; }

    public required SceneObject LookTransform { get; init; }

    public void Setup(ActorBase actor)
    {
        if (actor is Character character)
            (character.AimTransform, character.LookTransform) = (AimTransform, LookTransform);
    }
}
