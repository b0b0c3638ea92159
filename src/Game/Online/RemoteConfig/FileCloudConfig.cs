/*
 * Imitates a cloud in two steps: Fetch reads the file into a waiting set, and Activate makes that
 * set the one that Find reads. Until then Find answers from the earlier set, or from the defaults.
 */
using System.Globalization;
using System.Text.Json;

namespace Game.Online;

/// <summary>Stands in for the server. Its values are the members of a JSON file in the game's folder, which developers can edit.</summary>
public sealed class FileCloudConfig(IStorage storage, SimulatedFailures failures) : ICloudConfig
{
    public const string File = "cloud/remote_config.json";

    private IReadOnlyDictionary<string, object> defaults = new Dictionary<string, object>();
    private Dictionary<string, JsonElement> fetched = [];
    private Dictionary<string, JsonElement> active = [];

    public FetchStatus LastFetchStatus { get; private set; } = FetchStatus.Pending;

    public Task SetDefaults(IReadOnlyDictionary<string, object> defaults)
    {
        this.defaults = defaults;
        return Task.CompletedTask;
    }

    public async Task Fetch()
    {
        // Set before anything can throw, so a failed request or invalid JSON leaves Failure
        // behind.
        LastFetchStatus = FetchStatus.Failure;
        bool makesSense = await failures.Request(EService.RemoteConfig);
        byte[]? content = makesSense ? storage.Read(File) : Nonsense();
        // No content, or a JSON null, gives an empty set and still counts as success.
        fetched = content == null ? [] : JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(content) ?? [];
        LastFetchStatus = FetchStatus.Success;
    }

    public Task Activate()
    {
        active = fetched;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Both sources give text in the same form, such as "True" or "0.5". A key that neither has
    /// gives an empty string.
    /// </summary>
    public string? Find(string key) => active.TryGetValue(key, out JsonElement value)
        ? value.ToString()
        : Convert.ToString(defaults.GetValueOrDefault(key), CultureInfo.InvariantCulture);

    /// <summary>
    /// Gives each default key a text that parses neither as a number nor as a boolean.
    /// </summary>
    private byte[] Nonsense() => JsonSerializer.SerializeToUtf8Bytes(defaults.Keys.ToDictionary(static key => key, static _ => "{?%"));
}
