namespace Engine;

/// <summary>All sounds of the content folder. They never change, so all hosts of a process share them.</summary>
internal sealed class SoundLibrary(string content)
{
    private static readonly Lazy<SoundLibrary> Built = new(static () => new SoundLibrary(ContentFolder.Path));

    private readonly Dictionary<string, SoundClip> clips =
        SoundIndex.Read(content).ToDictionary(static entry => entry.Name, entry => new SoundClip(entry, content));

    public static SoundLibrary Shared => Built.Value;

    public IEnumerable<string> Names => clips.Keys;

    public SoundClip? Find(string name) => clips.GetValueOrDefault(name);

    /// <summary>Decodes all effects in advance, on a background thread.</summary>
    public void Prepare()
    {
        foreach (SoundClip clip in clips.Values)
            if (!clip.IsStream)
                clip.Load();
    }
}
