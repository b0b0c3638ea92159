using System.Numerics;

namespace Engine;

/// <summary>
/// A collision shape. It follows its object's position, scale and facing, and is on the object's layer. Solid colliders stop
/// bodies; triggers only report contacts.
/// </summary>
public abstract class Collider : Component
{
    protected Collider()
    {
        Entry = new ColliderEntry(this);
    }

    /// <summary>Whether the collider blocks nothing and only notifies <see cref="ITriggerListener"/>s.</summary>
    public bool IsTrigger
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>A one-way platform: it stops only bodies that fall onto it from above.</summary>
    public bool IsOneWay { get; set; }

    /// <summary>
    /// For a trigger on a fast object, such as a bullet: its whole path in a step is tested. The object is placed at its first new
    /// contact and continues from there in the next step.
    /// </summary>
    public bool IsSwept { get; set; }

    /// <summary>The centre relative to the object.</summary>
    public Vector2 Offset
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The smallest rectangle around the shape.</summary>
    public Bounds Bounds => Entry.Shape.Bounds;

    /// <summary>The body that moves the collider, on its object or above.</summary>
    public Body? Body { get; private set; }

    internal ColliderEntry Entry { get; }

    public bool Contains(Vector2 point) => ShapeCast.Overlap(Shape.Point(point), Entry.Shape);

    public bool Touches(Collider other) => ShapeCast.Overlap(Entry.Shape, other.Entry.Shape);

    /// <summary>The nearest point of this collider, or the point itself if it is inside.</summary>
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

    internal override void OnAncestorChanged() => FindBody();

    protected override void OnDestroyed() => Object.Moved -= Entry.Change;

    internal void FindBody()
    {
        Body?.Colliders.Remove(this);
        Body = Object.FindAbove<Body>();
        Body?.Colliders.Add(this);
    }

    internal abstract Shape ShapeIn(in Matrix3x2 world);

    /// <summary>Sets a property that the physics world has to know.</summary>
    private protected void Change<T>(ref T trait, T value)
    {
        trait = value;
        Entry.Change();
    }

    private protected static Vector2 ScaleOf(in Matrix3x2 world) =>
        new(new Vector2(world.M11, world.M12).Length(), new Vector2(world.M21, world.M22).Length());
}
