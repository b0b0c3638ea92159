using System.Text.Json;
using System.Text.Json.Serialization;

namespace Play;

/// <summary>The state and the books of a <see cref="Playthrough"/>. Stored beside the saves, it lets another process continue.</summary>
public sealed class Diary
{
    private const string File = "playthrough.json";

    /// <summary>The number of days played.</summary>
    public int Days { get; set; }

    /// <summary>The campaign time left today. It is negative after a run that took longer, which shortens the next day.</summary>
    public double MinutesLeft { get; set; }

    /// <summary>The worlds that have been won.</summary>
    public List<PlayedWorld> Worlds { get; set; } = [];

    /// <summary>The world that is being played.</summary>
    public PlayedWorld Present { get; set; } = new(1);

    /// <summary>The home buttons that still showed a red dot at the end of a visit, with the number of days.</summary>
    public Dictionary<string, int> LastingDots { get; set; } = [];

    /// <summary>Battles in which the bot found no way on, or that could not be built.</summary>
    public List<string> Standstills { get; set; } = [];

    /// <summary>All that was gained and spent, over all worlds.</summary>
    [JsonIgnore]
    public Books Books => Books.SumOf(Worlds.Append(Present).Select(static world => world.Books));

    /// <summary>Reads the folder's diary, or begins a new one.</summary>
    public static Diary Open(string? folder) =>
        folder != null && Path.Combine(folder, File) is var path && System.IO.File.Exists(path) ? JsonSerializer.Deserialize<Diary>(System.IO.File.ReadAllText(path))! : new Diary();

    public void Save(string folder) => System.IO.File.WriteAllText(Path.Combine(folder, File), JsonSerializer.Serialize(this));
}
