using System.Numerics;

namespace Engine;

/// <summary>All colliders and bodies of one host. Other code uses <see cref="Physics"/>.</summary>
public sealed class PhysicsWorld
{
    private const int Layers = 32;

    private readonly ColliderGroup[] groups = new ColliderGroup[Layers * 2];
    private readonly List<ColliderEntry> changed = [];
    private readonly List<Body> bodies = [];
    private readonly CollisionMatrix matrix = new();
    private readonly IgnoredPairs ignored = new();
    private readonly BodyMover mover;
    private readonly Contacts contacts;
    private int lastId;

    internal PhysicsWorld()
    {
        for (int i = 0; i < groups.Length; i++)
            groups[i] = new ColliderGroup(i);

        mover = new BodyMover(this);
        contacts = new Contacts(this);
        Queries = new PhysicsQueries(this);
    }

    public Vector2 Gravity { get; set; } = new(0, -9.81f);

    /// <summary>The layers for queries without a mask.</summary>
    public int DefaultMask { get; set; } = -1;

    internal PhysicsQueries Queries { get; }

    /// <summary>Makes a layer collide with exactly the layers of the mask.</summary>
    public void SetCollisions(int layer, int mask) => matrix.Set(layer, (uint)mask);

    /// <summary>Moves all bodies, then reports the ends, beginnings and continuations of contacts.</summary>
    public void Step(float step)
    {
        foreach (ColliderGroup group in groups)
            group.Tidy();

        ignored.Advance(step);
        MoveBodies(step);
        Refresh();

        mover.RaiseImpacts();
        contacts.Step();
    }

    internal int NextId() => ++lastId;

    internal void Add(Body body) => bodies.Add(body);

    internal void Remove(Body body) => bodies.Remove(body);

    internal void Ignore(Collider one, Collider other, float seconds) => ignored.Add(one, other, seconds);

    internal bool Drop(Body body, float seconds) => mover.Drop(body, seconds);

    internal bool Ignores(Collider one, Collider other) => ignored.Contains(one, other);

    internal void RefreshLater(ColliderEntry entry) => changed.Add(entry);

    internal ColliderGroup GroupOf(Collider collider) =>
        groups[collider.Object.Layer + (collider.IsTrigger ? Layers : 0)];

    /// <summary>All colliders on the layers of a mask whose bounds overlap an area.</summary>
    internal ColliderSearch Find(Bounds area, int mask)
    {
        Refresh();
        return new ColliderSearch(groups, (uint)mask | (ulong)(uint)mask << Layers, ColliderGroup.Area(area));
    }

    /// <summary>All solid colliders in an area that can stop a collider.</summary>
    internal ColliderSearch Solids(Collider collider, Bounds area)
    {
        Refresh();
        return new ColliderSearch(groups, matrix[collider.Object.Layer], ColliderGroup.Area(area));
    }

    internal ColliderSearch All(int group) =>
        new(groups, 1UL << group, ColliderGroup.Area(new Bounds(new Vector2(float.MinValue), new Vector2(float.MaxValue))));

    /// <summary>All colliders that a trigger may touch, except in groups of triggers that were already processed.</summary>
    internal ColliderSearch Near(ColliderEntry trigger)
    {
        ulong layers = matrix[trigger.GroupNumber - Layers];
        ulong triggers = layers << Layers & ulong.MaxValue << trigger.GroupNumber;
        return new ColliderSearch(groups, layers | triggers, trigger.Area);
    }

    /// <summary>Updates the bounds of all colliders that have moved.</summary>
    private void Refresh()
    {
        if (changed.Count == 0)
            return;

        foreach (ColliderEntry entry in changed)
            entry.Refresh(this);

        changed.Clear();
    }

    /// <summary>Moving platforms go first, so that bodies on them follow in the same step.</summary>
    private void MoveBodies(float step)
    {
        foreach (Body body in bodies)
            if (body.Kind == BodyKind.Kinematic && body.IsSettled)
                mover.Move(body, step);

        foreach (Body body in bodies)
            if (body.Kind == BodyKind.Dynamic && body.IsSettled)
                mover.Move(body, step);
    }
}
