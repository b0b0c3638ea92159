using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

public sealed partial class Host
{
    internal PreferenceStore Preferences => field ??= new PreferenceStore(this);
}

/// <summary>Keeps the settings in memory and writes them in the background after a frame in which they changed.</summary>
internal sealed class PreferenceStore
{
    private const string File = "preferences.json";

    private readonly Host host;
    private readonly Dictionary<string, string> values = [];
    private Task writing = Task.CompletedTask;
    private bool isChanged;

    public PreferenceStore(Host host)
    {
        this.host = host;
        host.Add(FramePhase.End, "preferences", _ => Save());
        host.Quitting += SaveNow;
        try
        {
            if (host.Storage.Read(File) is { } content)
                values = JsonSerializer.Deserialize(content, PreferenceJson.Default.DictionaryStringString) ?? [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            host.Log.Write(LogLevel.Warning, $"[Preferences] {File} cannot be read, all settings start anew: {error.Message}");
        }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string? Get(string key) => values.GetValueOrDefault(key);

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out string? old) && old == value)
            return;

        values[key] = value;
        isChanged = true;
        // No further frame will write them.
        if (host.IsQuitting)
            SaveNow();
    }

    private void Save()
    {
        if (!isChanged || !writing.IsCompleted)
            return;

        if (writing.Exception is { } problem)
            host.Log.WarnOnce($"[Preferences] {File} cannot be written: {problem.InnerException!.Message}");

        isChanged = false;
        writing = Write(JsonSerializer.SerializeToUtf8Bytes(values, PreferenceJson.Default.DictionaryStringString));
    }

    // On its own, so that frames in which nothing has changed make no garbage.
    private Task Write(byte[] content) => Task.Run(() => host.Storage.Write(File, content));

    private void SaveNow()
    {
        Task.WhenAny(writing).Wait();
        Save();
        Task.WhenAny(writing).Wait();
    }
}

/// <summary>Made by the compiler: looking the type up at run time would cost a tenth of a second at every start.</summary>
[JsonSerializable(typeof(Dictionary<string, string>))]
internal sealed partial class PreferenceJson : JsonSerializerContext;
