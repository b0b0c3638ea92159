using System.Globalization;

namespace Engine;

/// <summary>Small settings of this device, separate from the player's save.</summary>
public static class Preferences
{
    private static PreferenceStore Store => Host.Current.Preferences;

    public static bool Has(string key) => Store.Has(key);

    public static string Get(string key, string standard = "") => Store.Get(key) ?? standard;

    public static int Get(string key, int standard) =>
        int.TryParse(Store.Get(key), CultureInfo.InvariantCulture, out int value) ? value : standard;

    public static float Get(string key, float standard) =>
        float.TryParse(Store.Get(key), CultureInfo.InvariantCulture, out float value) ? value : standard;

    public static void Set(string key, string value) => Store.Set(key, value);

    public static void Set(string key, int value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));
}
