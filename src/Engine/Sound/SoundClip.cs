namespace Engine;

/// <summary>A sound that can be played. Its length is known without a sound card; its samples are read when a card asks for them.</summary>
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

    /// <summary>Music is unpacked while it plays, effects once and for all.</summary>
    internal bool IsStream => Entry.Channels == 2;

    internal bool IsLoaded => isLoaded;

    /// <summary>Its file is missing or damaged, so it is silent.</summary>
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
