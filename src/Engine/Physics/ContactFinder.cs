using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds all contacts of triggers in a step, and stops swept triggers at their first new contact.</summary>
internal sealed class ContactFinder(PhysicsWorld world)
{
    /// <summary>
    /// How far a swept trigger is moved into the collider it hit, so that the contact lasts while it stays there.
    /// </summary>
    private const float MinOverlap = 0.002f;

    private readonly List<ColliderEntry> stopped = [];
    private readonly List<Crossing> crossings = [];

    /// <summary>Finds the contacts of this step, sorted by the ids of their colliders.</summary>
    public void Find(List<Contact> before, List<Contact> contacts)
    {
        contacts.Clear();

        // Most bullets touch nothing, so they are found by the bounds in their group without a look at themselves.
        foreach (ColliderGroup triggers in world.Triggers)
            for (int i = 0; i < triggers.Count; i++)
                foreach (ColliderEntry other in world.Near(triggers, i))
                    Compare(triggers[i], other, before, contacts);

        foreach (Crossing crossing in crossings)
            if (crossing.HappensBeforeTheStop)
                contacts.Add(crossing.Contact);

        foreach (ColliderEntry one in stopped)
            PlaceAtStop(one);

        crossings.Clear();
        stopped.Clear();
        CollectionsMarshal.AsSpan(contacts).Sort();
    }

    private void Compare(ColliderEntry trigger, ColliderEntry other, List<Contact> before, List<Contact> contacts)
    {
        if (!CanTouch(trigger, other))
            return;

        if (trigger.Collider.IsSwept || other.Collider.IsSwept)
            Cross(new Contact(trigger, other), before);
        else if (ShapeCast.Overlap(trigger.Shape, other.Shape))
            contacts.Add(new Contact(trigger, other));
    }

    private bool CanTouch(ColliderEntry trigger, ColliderEntry other) =>
        other.IsListedAfter(trigger)
        && other.Collider.Object != trigger.Collider.Object
        && (other.Collider.Body == null || other.Collider.Body != trigger.Collider.Body)
        && !world.Ignores(trigger.Collider, other.Collider);

    private void Cross(Contact contact, List<Contact> before)
    {
        (ColliderEntry one, ColliderEntry other) = (contact.One, contact.Other);
        Shape from = one.Shape.MovedTo(one.Shape.Centre - one.Path);
        Shape against = other.Shape.MovedTo(other.Shape.Centre - other.Path);

        if (!ShapeCast.Meet(from, one.Path - other.Path, against, out ShapeCast cast))
            return;

        bool isNew = before.BinarySearch(contact) < 0;
        crossings.Add(new Crossing(contact, isNew ? cast.At : null));

        if (isNew)
        {
            StopAt(cast.At, one);
            StopAt(cast.At, other);
        }
    }

    private void StopAt(float part, ColliderEntry one)
    {
        if (!one.Collider.IsSwept || part >= one.SweptPart)
            return;

        if (one.SweptPart == 1)
            stopped.Add(one);
        one.SweptPart = part;
    }

    private static void PlaceAtStop(ColliderEntry one)
    {
        Vector2 path = one.Path;
        float length = path.Length();
        float part = length == 0 ? 1 : MathF.Min(one.SweptPart + MinOverlap / length, 1);
        one.Collider.Position -= path * (1 - part);
        one.SweptPart = 1;
    }

    /// <summary>A contact on the path of a swept trigger, with the share of the path before it.</summary>
    private readonly record struct Crossing(Contact Contact, float? At)
    {
        public bool HappensBeforeTheStop
        {
            get
            {
                float stop = MathF.Min(Contact.One.SweptPart, Contact.Other.SweptPart);
                return At is { } at ? at <= stop : ShapeCast.Overlap(Stopped(Contact.One), Stopped(Contact.Other));
            }
        }

        private static Shape Stopped(ColliderEntry one) =>
            one.Shape.MovedTo(one.Shape.Centre - one.Path * (1 - one.SweptPart));
    }
}
