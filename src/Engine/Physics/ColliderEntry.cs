using System.Numerics;

namespace Engine;

/// <summary>
/// The physics world's record of a collider. It is separate from the component, whose fields are reset when a pooled copy is handed
/// out.
/// </summary>
internal sealed class ColliderEntry(Collider collider)
{
    private ColliderGroup? group;
    private Shape shape;
    private bool isPlaced;
    private bool isWaiting;

    public Collider Collider => collider;

    /// <summary>
    /// Increases with every collider that is enabled, which makes the order of results deterministic. 0 while
    /// disabled.
    /// </summary>
    public int Id { get; private set; }

    /// <summary>Contacts with a lower number belong to an earlier use of the pooled object.</summary>
    public int FirstId { get; private set; }

    public int Index { get; set; }

    public TriggerListeners Listeners { get; } = new();

    /// <summary>The share of its movement that a swept collider makes in this step.</summary>
    public float SweptPart { get; set; } = 1;

    public ref readonly Shape Shape
    {
        get
        {
            if (!isPlaced)
            {
                shape = collider.ShapeIn(collider.Object.WorldMatrix);
                isPlaced = true;
            }

            return ref shape;
        }
    }

    /// <summary>The movement of a swept collider in this step.</summary>
    public Vector2 Path => collider.IsSwept ? collider.Object.StepOffset : Vector2.Zero;

    public void Enter(PhysicsWorld world)
    {
        Id = world.NextId();
        Listeners.Forget();
        isPlaced = false;
        RefreshLater(world);
    }

    public void Leave(PhysicsWorld world)
    {
        group?.Remove(this);
        group = null;
        Id = 0;

        // Contact ends are reported when only the collider was disabled, not when its whole object was.
        if (!collider.Object.IsEnabled)
            FirstId = world.NextId();
    }

    /// <summary>Called when the position or a property has changed.</summary>
    public void Change()
    {
        if (!isPlaced)
            return;

        isPlaced = false;
        if (Id != 0)
            RefreshLater(Host.Current.Physics);
    }

    /// <summary>Updates the entry in its group.</summary>
    public void Refresh(PhysicsWorld world)
    {
        isWaiting = false;
        if (Id == 0)
            return;

        ColliderGroup wanted = world.GroupFor(collider);
        if (group != wanted)
        {
            group?.Remove(this);
            group = wanted;
            group.Add(this);
        }

        Bounds bounds = Shape.Bounds;
        group.Place(this, collider.IsSwept ? bounds.Including(bounds.MovedBy(-Path)) : bounds);
    }

    /// <summary>Each pair within a group is tested once, by the entry that is listed first.</summary>
    public bool IsListedAfter(ColliderEntry other) => group != other.group || Index > other.Index;

    private void RefreshLater(PhysicsWorld world)
    {
        if (isWaiting)
            return;

        isWaiting = true;
        world.RefreshLater(this);
    }
}
