using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>
/// A save section with a file of its own. Its public settable properties are stored under their names; a missing one keeps its
/// default. The instance lives as long as the game: loading, restoring and clearing refill it.
/// </summary>
public abstract class BaseDatasave(string key) : IDatasave
{
    /// <summary>The key of runs that are never written.</summary>
    public const string NotSave = "NotSave";

    /// <summary>Names the file, and stands first in it.</summary>
    [JsonPropertyOrder(-1)]
    public string Key { get; } = key;

    /// <summary>Properties that only a later version of the game knows. They are written back unchanged.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Others { get; set; }

    /// <summary>Null for a section that was not added to the manager and is never written.</summary>
    [JsonIgnore]
    internal DatasaveManager? Manager { get; set; }

    public virtual void Fix()
    {
    }

    public virtual void NextDay()
    {
    }

    /// <summary>Writes it with the end of the frame, together with all else that changed in this frame.</summary>
    public virtual void Save() => Manager?.Changed(this);

    public virtual void OnLoaded()
    {
    }

    /// <summary>It was filled from a file: adds what that version of the game did not know.</summary>
    protected internal virtual void Complete()
    {
    }
}
