using System.Numerics;

namespace Engine;

/// <summary>
/// The part of an object that others touch. It follows the object's place, scale and facing, and is on its object's
/// layer. Solid colliders stop bodies, triggers only tell.
/// </summary>
public abstract class Collider : Component
{
    protected Collider()
    {
        Entry = new ColliderEntry(this);
    }

    /// <summary>Lets everything through and tells <see cref="ITriggerListener"/>s what it touches.</summary>
    public bool IsTrigger
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>A platform: it stops only who was above it and comes down.</summary>
    public bool IsOneWay { get; set; }

    /// <summary>
    /// For a trigger on an object that flies by itself, such as a bullet: nothing on its way through a step is missed.
    /// The object is put where it first touches something new, and flies on from there in the next step.
    /// </summary>
    public bool IsSwept { get; set; }

    /// <summary>Where its middle lies on the object.</summary>
    public Vector2 Offset
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The smallest rectangle around it.</summary>
    public Bounds Bounds => Entry.Shape.Bounds;

    /// <summary>The body that moves it, on its object or above.</summary>
    public Body? Body { get; private set; }

    internal ColliderEntry Entry { get; }

    public bool Contains(Vector2 point) => ShapeCast.Overlap(Shape.Point(point), Entry.Shape);

    public bool Touches(Collider other) => ShapeCast.Overlap(Entry.Shape, other.Entry.Shape);

    /// <summary>The point of this collider that lies nearest; the point itself if it is inside.</summary>
    public Vector2 NearestTo(Vector2 point) => Entry.Shape.NearestTo(point);

    protected override void OnCreated() => Object.Moved += Entry.Change;

    protected override void OnEnabled()
    {
        FindBody();
        Entry.Enter(Host.Current.Physics);
    }

    protected override void OnDisabled()
    {
        Entry.Leave(Host.Current.Physics);
        Body?.Colliders.Remove(this);
        Body = null;
    }

    protected override void OnDestroyed() => Object.Moved -= Entry.Change;

    internal void FindBody()
    {
        Body?.Colliders.Remove(this);
        Body = Object.FindAbove<Body>();
        Body?.Colliders.Add(this);
    }

    internal abstract Shape ShapeIn(in Matrix3x2 world);

    /// <summary>Sets a trait that the world has to know.</summary>
    private protected void Change<T>(ref T trait, T value)
    {
        trait = value;
        Entry.Change();
    }

    private protected static Vector2 ScaleOf(in Matrix3x2 world) =>
        new(new Vector2(world.M11, world.M12).Length(), new Vector2(world.M21, world.M22).Length());
}
