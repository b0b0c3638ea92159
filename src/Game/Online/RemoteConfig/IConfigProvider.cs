using System.Globalization;

namespace Game.Online;

/// <summary>Provides remote values and reports when they have arrived.</summary>
public interface IConfigProvider
{
    event Action? OnFetchSuccess;

    /// <summary>The values of the last run stay in force.</summary>
    event Action? OnFetchError;

    event Action? OnSetDefaultComplete;

    IConfigValue GetValue(string key);

    void SetDefaultValues(ConfigBlueprint blueprint);

    void Fetch();
}

/// <summary>One remote value, readable as several types.</summary>
public interface IConfigValue
{
    float Float { get; }
    int Int { get; }
    string String { get; }
    bool Boolean { get; }
}

/// <summary>A snapshot of one value. A text that does not parse reads as 0, false or empty.</summary>
public readonly record struct CloudConfigValue(string? Text) : IConfigValue
{
    private static readonly string[] Truths = ["1", "true", "t", "yes", "y", "on"];

    public float Float => (float)Number;

    /// <summary>Truncated towards 0.</summary>
    public int Int => (int)Number;

    public string String => Text ?? "";

    public bool Boolean => Truths.Contains(String, StringComparer.OrdinalIgnoreCase);

    private double Number => double.TryParse(Text, CultureInfo.InvariantCulture, out double number) ? number : 0;
}
