namespace Engine;

/// <summary>Tracks trigger contacts and reports the changes of each step: first ends, then begins, then stays.</summary>
internal sealed class Contacts(PhysicsWorld world)
{
    private readonly ContactFinder finder = new(world);
    private readonly List<Contact> begun = [];
    private readonly List<Contact> stayed = [];
    private readonly List<Contact> ended = [];
    private List<Contact> before = [];
    private List<Contact> now = [];

    public void Step()
    {
        finder.Find(before, now);
        Compare();

        foreach (Contact contact in ended)
            contact.NotifyEnd();

        // Colliders that an earlier callback of this step disabled are skipped.
        foreach (Contact contact in begun)
        {
            if (contact.IsWhole)
                contact.NotifyBegin();
            else
                now.RemoveAt(now.BinarySearch(contact));
        }

        foreach (Contact contact in stayed)
            if (contact.IsWhole)
                contact.NotifyStay();

        (before, now) = (now, before);
    }

    /// <summary>Both lists are sorted, so a single pass finds the differences.</summary>
    private void Compare()
    {
        begun.Clear();
        stayed.Clear();
        ended.Clear();

        int old = 0;
        foreach (Contact contact in now)
        {
            while (old < before.Count && before[old].CompareTo(contact) < 0)
                ended.Add(before[old++]);

            if (old < before.Count && before[old].CompareTo(contact) == 0)
            {
                old++;
                stayed.Add(contact);
            }
            else
            {
                begun.Add(contact);
            }
        }

        while (old < before.Count)
            ended.Add(before[old++]);
    }
}
