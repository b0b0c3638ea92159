using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Parses the two structured remote values: the feature switches, and the settings for ads and testers.</summary>
public sealed class ConfigDataHandler(AbGameFeatureUnlock features)
{
    private const string Path = "SdkConfig";
    private const string DefaultTester = "Test";

    private static readonly JsonSerializerOptions Json = new() { IncludeFields = true, Converters = { new JsonStringEnumConverter() } };

    private SDKConfigData? configData;

    public event Action<SDKConfigData>? onUpdate;

    /// <summary>The settings that were applied last, or else those that are packed with the program.</summary>
    public SDKConfigData GetConfig() =>
        configData ??= Complete(ResourcesLoader.Instance.LoadResource<SDKConfigData>(Path) ?? new SDKConfigData());

    /// <summary>An empty or invalid text changes nothing.</summary>
    public void ApplyData(string json)
    {
        if (Read<SDKConfigData>(RemoteConfigKey.sdk_config, json) is not { } read)
            return;

        configData = Complete(read);
        onUpdate?.Invoke(configData);
    }

    /// <inheritdoc cref="ApplyData"/>
    public void ApplyFeatures(string json)
    {
        if (Read<AbGameFeatureUnlock>(RemoteConfigKey.game_feature, json) is { Features: { } read } && WithoutNull(read) is { Count: > 0 } switches)
            features.Features = switches;
    }

    /// <summary>A remote value that switches every feature on, as a starting point for developers.</summary>
    public static string GetStringJson() => JsonSerializer.Serialize(new AbGameFeatureUnlock(), Json);

    /// <summary>Fills what is missing and drops empty entries, which come from hand-written values.</summary>
    private static SDKConfigData Complete(SDKConfigData data)
    {
        data.testerIds = WithoutNull(data.testerIds ?? [DefaultTester]);
        data.adConfig ??= new AdConfig();
        data.adConfig.configs = WithoutNull(data.adConfig.configs);
        data.sdkIdConfig ??= new SDKIdConfig();
        data.sdkIdConfig.ids = WithoutNull(data.sdkIdConfig.ids);
        return data;
    }

    private static List<T> WithoutNull<T>(List<T>? entries) => [.. (entries ?? []).Where(static entry => entry != null)];

    private static T? Read<T>(string key, string json) where T : class
    {
        if (string.IsNullOrWhiteSpace(json))
            return null;

        try
        {
            return JsonSerializer.Deserialize<T>(json, Json);
        }
        catch (JsonException error)
        {
            Logger.LogWarning($"[Remote config] {key} is invalid and changes nothing: {error.Message}");
            return null;
        }
    }
}
