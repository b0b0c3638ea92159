/*
 * Keeps remote values in four dictionaries, one for each type. From parses the configured texts
 * into them, the setters replace single values, and the key collections let the provider and the
 * cache go through each type. Export merges the four into one dictionary for the cloud. A key must
 * therefore stay in one type, which the setters do not check.
 */
using System.Globalization;

namespace Game.Online;

/// <summary>The typed defaults of all remote values. Each key has one type.</summary>
public sealed class ConfigBlueprint
{
    private readonly Dictionary<string, int> _intConfigs = [];
    private readonly Dictionary<string, float> _floatConfigs = [];
    private readonly Dictionary<string, string> _stringConfigs = [];
    private readonly Dictionary<string, bool> _boolConfigs = [];

    /// <summary>
    /// A live view of the dictionary, not a copy, so callers that write while they loop take an
    /// array first.
    /// </summary>
    public IReadOnlyCollection<string> IntKeys => _intConfigs.Keys;
    public IReadOnlyCollection<string> FloatKeys => _floatConfigs.Keys;
    public IReadOnlyCollection<string> StringKeys => _stringConfigs.Keys;
    public IReadOnlyCollection<string> BoolKeys => _boolConfigs.Keys;

    /// <summary>A default that does not parse is logged and reads as 0.</summary>
    public static ConfigBlueprint From(IEnumerable<ConfigData> configs)
    {
        ConfigBlueprint blueprint = new();

        foreach (ConfigData config in configs)
            blueprint.Set(config);

        return blueprint;
    }

    public ConfigBlueprint SetInt(string key, int value) => Set(_intConfigs, key, value);

    public ConfigBlueprint SetFloat(string key, float value) => Set(_floatConfigs, key, value);

    public ConfigBlueprint SetString(string key, string value) => Set(_stringConfigs, key, value);

    public ConfigBlueprint SetBool(string key, bool value) => Set(_boolConfigs, key, value);

    /// <summary>
    /// Throws KeyNotFoundException for a key that was never set with this type, as the other
    /// getters do.
    /// </summary>
    public int GetInt(string key) => _intConfigs[key];

    public float GetFloat(string key) => _floatConfigs[key];

    public string GetString(string key) => _stringConfigs[key];

    public bool GetBool(string key) => _boolConfigs[key];

    /// <summary>All values by key.</summary>
    public Dictionary<string, object> Export()
    {
        // Add throws on a key that is already there, so a name set both as Int and as String makes
        // the export fail.
        Dictionary<string, object> all = [];

        foreach ((string key, int value) in _intConfigs)
            all.Add(key, value);
        foreach ((string key, float value) in _floatConfigs)
            all.Add(key, value);
        foreach ((string key, string value) in _stringConfigs)
            all.Add(key, value);
        foreach ((string key, bool value) in _boolConfigs)
            all.Add(key, value);

        return all;
    }

    private void Set(ConfigData config)
    {
        (string name, ConfigValueType type, string text) = config;
        // Stays true for texts, which need no parsing.
        bool isReadable = true;

        switch (type)
        {
            case ConfigValueType.Int:
                // A failed parse leaves 0 in number, and the key is still set so that later reads
                // find it. For example, "1.5" as Int stores 0 and logs the warning below.
                isReadable = int.TryParse(text, CultureInfo.InvariantCulture, out int number);
                SetInt(name, number);
                break;
            case ConfigValueType.Float:
                // The invariant culture gives the same result on every device: "0.5" is one half,
                // while a comma only groups digits, so "1,5" reads as 15.
                isReadable = float.TryParse(text, CultureInfo.InvariantCulture, out float fraction);
                SetFloat(name, fraction);
                break;
            case ConfigValueType.Boolean:
                // Accepts "true" and "false" in any case. Other texts, "1" among them, store false
                // and are logged.
                isReadable = bool.TryParse(text, out bool isOn);
                SetBool(name, isOn);
                break;
            // Takes String and any undefined type, and keeps the text as it is.
            default:
                SetString(name, text);
                break;
        }

        if (!isReadable)
            Logger.LogWarning($"[Remote config] default \"{text}\" of {name} is no {type}");
    }

    private ConfigBlueprint Set<T>(Dictionary<string, T> values, string key, T value)
    {
        // The indexer overwrites, so the last of several entries with the same name and type wins.
        values[key] = value;
        return this;
    }
}
