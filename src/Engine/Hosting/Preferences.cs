using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Small settings of this device, kept apart from the player's saves.</summary>
public static class Preferences
{
    public static bool Has(string key) => Store.Has(key);

    public static string Get(string key, string standard = "") => Store.Get(key) ?? standard;

    public static int Get(string key, int standard) =>
        int.TryParse(Store.Get(key), CultureInfo.InvariantCulture, out int value) ? value : standard;

    public static float Get(string key, float standard) =>
        float.TryParse(Store.Get(key), CultureInfo.InvariantCulture, out float value) ? value : standard;

    public static void Set(string key, string value) => Store.Set(key, value);

    public static void Set(string key, int value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));

    private static PreferenceStore Store => Host.Current.Preferences;
}

public sealed partial class Host
{
    internal PreferenceStore Preferences => field ??= new PreferenceStore(Storage);
}

internal sealed class PreferenceStore
{
    private const string File = "preferences.json";

    private readonly IStorage storage;
    private readonly Dictionary<string, string> values = [];

    public PreferenceStore(IStorage storage)
    {
        this.storage = storage;
        try
        {
            if (storage.Read(File) is { } content)
                values = JsonSerializer.Deserialize<Dictionary<string, string>>(content) ?? [];
        }
        catch (JsonException error)
        {
            Logger.Warn($"[Preferences] {File} is damaged, all settings start anew: {error.Message}");
        }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string? Get(string key) => values.GetValueOrDefault(key);

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out string? old) && old == value)
            return;

        values[key] = value;
        storage.Write(File, JsonSerializer.SerializeToUtf8Bytes(values));
    }
}
