using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>
/// A save section with its own file. Its public settable properties are stored by name; missing ones keep their
/// defaults. The instance lives as long as the game: loading, restoring and clearing replace its values.
/// </summary>
public abstract class BaseDatasave(string key) : IDatasave
{
    /// <summary>The key of runs that are never written to a file.</summary>
    public const string NotSave = "NotSave";

    /// <summary>The name of the file, also stored inside it.</summary>
    [JsonPropertyOrder(-1)]
    public string Key { get; } = key;

    /// <summary>Properties that only a later version of the game knows. They are written back unchanged.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Others { get; set; }

    /// <summary>Null for a section that was not added to a manager and is never written.</summary>
    [JsonIgnore]
    internal DatasaveManager? Manager { get; set; }

    public virtual void Fix()
    {
    }

    public virtual void NextDay()
    {
    }

    /// <summary>
    /// Schedules the section to be written at the end of the frame, together with everything else that changed in
    /// it.
    /// </summary>
    public virtual void Save() => Manager?.Changed(this);

    public virtual void OnLoaded()
    {
    }

    /// <summary>Called after loading from a file. Adds what an older version of the game did not have.</summary>
    protected internal virtual void Complete()
    {
    }
}
