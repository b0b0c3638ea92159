namespace Engine;

/// <summary>A sound. Its length is known without a sound card; its samples are only read when needed.</summary>
public sealed class SoundClip
{
    private readonly string content;
    private readonly Lock gate = new();
    private volatile bool isLoaded;

    internal SoundClip(SoundEntry entry, string content)
    {
        Entry = entry;
        this.content = content;
    }

    public string Name => Entry.Name;

    public float Seconds => (float)Entry.Length / SoundPlayer.RATE;

    internal SoundEntry Entry { get; }

    /// <summary>Music is decoded while it plays, effects in advance.</summary>
    internal bool IsStream => Entry.Channels == 2;

    internal bool IsLoaded => isLoaded;

    /// <summary>Whether the file is missing or damaged. The clip is then silent.</summary>
    internal bool IsBroken { get; private set; }

    internal short[] Samples { get; private set; } = [];

    internal ulong[] Words { get; private set; } = [];

    public override string ToString() => Name;

    /// <summary>May be called from any thread.</summary>
    internal void Load()
    {
        if (isLoaded)
            return;

        lock (gate)
        {
            if (isLoaded)
                return;

            try
            {
                if (IsStream)
                    Words = SampleFile.ReadWords(Entry.File(content), 2, Entry.Length);
                else
                    Samples = SampleFile.Read(Entry.File(content), 1, Entry.Length)[0];
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                IsBroken = true;
            }

            isLoaded = true;
        }
    }
}
