/*
 * Saves a blueprint's values to the device preferences and reads them back. Both directions go by
 * the blueprint's own keys and types, so a stored key that the blueprint lacks is ignored.
 * Booleans are stored as 1 or 0, and the two methods must agree on that.
 */
namespace Game.Online;

/// <summary>Keeps remote values from one run to the next.</summary>
public interface IConfigCache
{
    void Cache(ConfigBlueprint blueprint);

    /// <summary>Replaces the blueprint's values with the cached ones.</summary>
    void Load(ConfigBlueprint blueprint);
}

/// <summary>Stores the values as device preferences, each under its own key.</summary>
public sealed class ConfigPlayerPrefCache : IConfigCache
{
    public void Cache(ConfigBlueprint blueprint)
    {
        foreach (string key in blueprint.StringKeys)
            Preferences.Set(key, blueprint.GetString(key));
        foreach (string key in blueprint.IntKeys)
            Preferences.Set(key, blueprint.GetInt(key));
        foreach (string key in blueprint.FloatKeys)
            Preferences.Set(key, blueprint.GetFloat(key));
        foreach (string key in blueprint.BoolKeys)
            Preferences.Set(key, blueprint.GetBool(key) ? 1 : 0);
    }

    public void Load(ConfigBlueprint blueprint)
    {
        // The blueprint's current value is the fallback, so a key that was never stored keeps its
        // default.
        foreach (string key in blueprint.StringKeys.ToArray())
            blueprint.SetString(key, Preferences.Get(key, blueprint.GetString(key)));
        foreach (string key in blueprint.IntKeys.ToArray())
            blueprint.SetInt(key, Preferences.Get(key, blueprint.GetInt(key)));
        foreach (string key in blueprint.FloatKeys.ToArray())
            blueprint.SetFloat(key, Preferences.Get(key, blueprint.GetFloat(key)));
        // The default is turned into 1 or 0 to serve as the fallback. Only 1 reads as true.
        foreach (string key in blueprint.BoolKeys.ToArray())
            blueprint.SetBool(key, Preferences.Get(key, blueprint.GetBool(key) ? 1 : 0) == 1);
    }
}
