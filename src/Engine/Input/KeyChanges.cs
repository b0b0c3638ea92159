namespace Engine;

/// <summary>
/// The keys as frames or fixed steps see them. A key changes at most once in each, so that a press lasts for at least one
/// of them, however short it was, and two quick presses are two.
/// </summary>
internal sealed class KeyChanges
{
    /// <summary>Further changes of one key are dropped in pairs: nobody follows more at once.</summary>
    private const int MostWaiting = 8;

    private readonly List<(Key Key, bool IsDown)> waiting = [];
    private readonly HashSet<Key> held = [];
    private readonly HashSet<Key> pressed = [];
    private readonly HashSet<Key> released = [];

    public bool IsHeld(Key key) => held.Contains(key);

    public bool WasPressed(Key key) => pressed.Contains(key);

    public bool WasReleased(Key key) => released.Contains(key);

    public void Add(Key key, bool isDown)
    {
        int count = 0, last = 0;
        for (int i = 0; i < waiting.Count; i++)
        {
            if (waiting[i].Key == key)
                (count, last) = (count + 1, i);
        }

        if (count < MostWaiting)
            waiting.Add((key, isDown));
        else
            waiting.RemoveAt(last);
    }

    /// <summary>Begins the next frame or step.</summary>
    public void Advance()
    {
        pressed.Clear();
        released.Clear();
        int kept = 0;
        for (int i = 0; i < waiting.Count; i++)
        {
            (Key key, bool isDown) = waiting[i];
            if (pressed.Contains(key) || released.Contains(key))
                waiting[kept++] = waiting[i];
            else if (isDown && held.Add(key))
                pressed.Add(key);
            else if (!isDown && held.Remove(key))
                released.Add(key);
        }

        waiting.RemoveRange(kept, waiting.Count - kept);
    }

    /// <summary>Discards all presses that wait. Of the keys held before, those that are up now are still released.</summary>
    public void Skip(HashSet<Key> down)
    {
        waiting.Clear();
        foreach (Key key in held)
        {
            if (!down.Contains(key))
                waiting.Add((key, false));
        }

        foreach (Key key in down)
            held.Add(key);
    }
}
