using Game.Visuals;

namespace Game.Battle;

/// <summary>Moves the actor's figure to another drawing layer, such as behind the living when it dies.</summary>
public sealed class ChangeSortingLayerSkeletonActionState : IStateEnterCallback
{
    /// <summary>One of <see cref="DrawLayers"/>.</summary>
    public required int SortingLayer { get; init; }

    public int OrderInLayer { get; init; }

    public void Action(ActorBase actor)
    {
        if (actor.AnimationHandler?.Anim is { } figure)
            (figure.DrawLayer, figure.Order) = (SortingLayer, OrderInLayer);
    }
}
