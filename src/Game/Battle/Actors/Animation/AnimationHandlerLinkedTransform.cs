namespace Game.Battle;

/// <summary>A part of a model that is told whose model it is.</summary>
public interface IActorChainResponsibility
{
    void Setup(ActorBase actor);
}

/// <summary>Hands the actor the points of his model from which he looks and at which he aims.</summary>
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
