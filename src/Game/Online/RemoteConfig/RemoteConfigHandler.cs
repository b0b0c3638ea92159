using Game.Core;

namespace Game.Online;

/// <summary>
/// Fetches the remote values once per run and applies them. If that fails, the values of the last run apply, or else the
/// defaults that are packed with the program.
/// </summary>
public sealed class RemoteConfigHandler(CloudStartup cloud, ICloudConfig server, ConfigDataHandler data) : Service
{
    private CloudConfigProvider? configProvider;

    /// <summary>The values have been applied, whether or not the fetch succeeded.</summary>
    public bool IsReady { get; private set; }

    public event Action? OnFetchSuccess;

    /// <summary>Null until the cloud services are ready.</summary>
    public IConfigValue? GetValue(string key) => configProvider?.GetValue(key);

    public override void OnInit() => cloud.WhenReady(Connect);

    private void Connect()
    {
        RemoteConfigServiceSettings settings = RemoteConfigServiceSettings.Instance;
        configProvider = new CloudConfigProvider(server, new ConfigPlayerPrefCache());
        configProvider.OnFetchSuccess += () =>
        {
            Apply();
            OnFetchSuccess?.Invoke();
        };
        configProvider.OnFetchError += Apply;
        configProvider.OnSetDefaultComplete += settings.AutomateFetching ? configProvider.Fetch : Apply;
        configProvider.SetDefaultValues(ConfigBlueprint.From(settings.Configs));
    }

    private void Apply()
    {
        data.ApplyFeatures(configProvider!.GetValue(RemoteConfigKey.game_feature).String);
        data.ApplyData(configProvider.GetValue(RemoteConfigKey.sdk_config).String);
        IsReady = true;
    }
}
