using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>
/// A section with a file of its own. It keeps its public properties that can be set, under their names; a missing one
/// keeps its default. It is one object for the whole run: loading, restoring and clearing fill it anew.
/// </summary>
public abstract class BaseDatasave(string key) : IDatasave
{
    /// <summary>The key of runs that are never written.</summary>
    public const string NotSave = "NotSave";

    /// <summary>Names the file, and stands first in it.</summary>
    [JsonPropertyOrder(-1)]
    public string Key { get; } = key;

    /// <summary>What a later version of the game keeps here. It is written again, for who goes back to that version.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Others { get; set; }

    /// <summary>Who writes it; nobody writes a section that was not added.</summary>
    [JsonIgnore]
    internal DatasaveManager? Manager { get; set; }

    public virtual void Fix()
    {
    }

    public virtual void NextDay()
    {
    }

    /// <summary>Writes it with the end of the frame, together with all else that changed in this frame.</summary>
    public void Save() => Manager?.Changed(this);

    public virtual void OnLoaded()
    {
    }

    /// <summary>It was filled from a file: adds what that version of the game did not know.</summary>
    protected internal virtual void Complete()
    {
    }
}
