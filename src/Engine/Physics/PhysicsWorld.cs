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

    /// <summary>A bit for each group that has colliders. Half of the groups never have any, and are not searched.</summary>
    private ulong filled;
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

    /// <summary>The groups of triggers, one for each layer.</summary>
    internal ReadOnlySpan<ColliderGroup> Triggers => groups.AsSpan(Layers);

    /// <summary>Makes a layer collide with exactly the layers of the mask.</summary>
    public void SetCollisions(int layer, int mask) => matrix.Set(layer, (uint)mask);

    /// <summary>Moves all bodies, then reports the ends, beginnings and continuations of contacts.</summary>
    public void Step(float step)
    {
        for (ulong left = filled; left != 0; left &= left - 1)
        {
            ColliderGroup group = groups[BitOperations.TrailingZeroCount(left)];
            group.Tidy();
            if (group.Count == 0)
                filled &= ~(1UL << group.Number);
        }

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

    /// <summary>The group in which a collider has to be now.</summary>
    internal ColliderGroup GroupFor(Collider collider)
    {
        int number = collider.Object.Layer + (collider.IsTrigger ? Layers : 0);
        filled |= 1UL << number;
        return groups[number];
    }

    /// <summary>All colliders on the layers of a mask whose bounds overlap an area.</summary>
    internal ColliderSearch Find(Bounds area, int mask)
    {
        Refresh();
        return Search((uint)mask | (ulong)(uint)mask << Layers, area);
    }

    /// <summary>All solid colliders in an area that can stop a collider.</summary>
    internal ColliderSearch Solids(Collider collider, Bounds area)
    {
        Refresh();
        return Search(matrix[collider.Object.Layer], area);
    }

    /// <summary>All colliders that a trigger may touch, except in the groups of triggers before its own.</summary>
    internal ColliderSearch Near(ColliderGroup group, int trigger)
    {
        ulong layers = matrix[group.Number - Layers];
        ulong triggers = layers << Layers & ulong.MaxValue << group.Number;
        return Search(layers | triggers, group.BoundsOf(trigger));
    }

    private ColliderSearch Search(ulong mask, Bounds area) => new(groups, mask & filled, area);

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
