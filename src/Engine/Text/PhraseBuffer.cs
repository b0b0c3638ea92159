namespace Engine;

/// <summary>The buffer of a phrase. Several buffers are used in turn, so that phrases can contain each other.</summary>
internal sealed class PhraseBuffer
{
    private const int Count = 16;

    // Scratch memory: nothing reads it after the call that wrote it.
    [ThreadStatic]
    private static PhraseBuffer[]? all;

    [ThreadStatic]
    private static int last;

    public char[] Letters { get; private set; } = new char[64];

    public static PhraseBuffer Next()
    {
        all ??= [.. Enumerable.Range(0, Count).Select(_ => new PhraseBuffer())];
        last = (last + 1) % Count;
        return all[last];
    }

    public void Reserve(int used, int more)
    {
        if (used + more <= Letters.Length)
            return;

        char[] larger = new char[Math.Max(used + more, Letters.Length * 2)];
        Letters.AsSpan(0, used).CopyTo(larger);
        Letters = larger;
    }
}
