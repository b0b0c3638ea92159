namespace Engine;

/// <summary>Two touching colliders, the older one first, with the ids that they had when the contact began.</summary>
internal readonly struct Contact : IComparable<Contact>
{
    private readonly ulong key;

    public Contact(ColliderEntry one, ColliderEntry other)
    {
        (One, Other) = one.Id < other.Id ? (one, other) : (other, one);
        key = (ulong)(uint)One.Id << 32 | (uint)Other.Id;
    }

    public ColliderEntry One { get; }

    public ColliderEntry Other { get; }

    private int OneId => (int)(key >> 32);

    private int OtherId => (int)key;

    /// <summary>Whether neither collider has been disabled or reused since the contact began.</summary>
    public bool IsWhole => One.Id == OneId && Other.Id == OtherId;

    public int CompareTo(Contact other) => key.CompareTo(other.key);

    public void NotifyBegin()
    {
        One.Listeners.Begin(One.Collider.Object, Other.Collider);
        Other.Listeners.Begin(Other.Collider.Object, One.Collider);
    }

    public void NotifyStay()
    {
        One.Listeners.Stay(One.Collider.Object, Other.Collider);
        Other.Listeners.Stay(Other.Collider.Object, One.Collider);
    }

    public void NotifyEnd()
    {
        if (OneId >= One.FirstId)
            One.Listeners.End(One.Collider.Object, Other.Collider);

        if (OtherId >= Other.FirstId)
            Other.Listeners.End(Other.Collider.Object, One.Collider);
    }
}
