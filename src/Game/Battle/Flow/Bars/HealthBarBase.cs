using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The health bar of one actor. It reads the health in each frame.</summary>
public abstract class HealthBarBase : Graphic
{
    private bool isVisible = true;

    protected HealthBarBase() => (DrawLayer, Order) = (DrawLayers.Numbers, -1);

    public ActorBase Actor { get; private set; } = null!;

    public override Bounds Bounds => Bounds.Around(Place, Size);

    /// <summary>In world units.</summary>
    protected abstract Vector2 Size { get; }

    protected float Share => Math.Clamp(Actor.HealPercent, 0, 1);

    protected virtual Vector2 Place => Actor.HealthBarPlace?.DrawPosition ?? Actor.GetTransform().DrawPosition + new Vector2(0, 2.2f);

    /// <summary>Whether there is anything to show the bar for.</summary>
    protected virtual bool HasSubject => Actor.Object.IsActiveInScene;

    public virtual void SetUp(ActorBase actor) => Actor = actor;

    /// <summary>An inactive bar stays bound to its actor.</summary>
    public void SetActive(bool active) => Object.SetActive(active);

    /// <summary>Hides only the drawing, for instance during a teleport.</summary>
    public void SetVisible(bool visible) => isVisible = visible;

    /// <summary>Destroys the bar.</summary>
    public virtual void Hide() => Object.Destroy();

    public sealed override void Draw(Batch batch)
    {
        if (isVisible && HasSubject)
            Draw(batch, Bounds);
    }

    protected abstract void Draw(Batch batch, Bounds area);
}
