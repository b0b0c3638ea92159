using Game.Core;

namespace Game.Online;

/// <summary>
/// Fetches the remote values once per run and applies them. If that fails, the values of the last run apply, or else the
/// defaults that are packed with the program.
/// </summary>
public sealed class RemoteConfigHandler(CloudStartup cloud, ICloudConfig server, ConfigDataHandler data) : Service
{
    private CloudConfigProvider? provider;

    /// <summary>The values have been applied, whether or not the fetch succeeded.</summary>
    public bool IsReady { get; private set; }

    public event Action? OnFetchSuccess;

    /// <summary>Null until the cloud services are ready.</summary>
    public IConfigValue? GetValue(string key) => provider?.GetValue(key);

    public override void OnInit() => cloud.WhenReady(Connect);

    private void Connect()
    {
        RemoteConfigServiceSettings settings = RemoteConfigServiceSettings.Instance;
        provider = new CloudConfigProvider(server, new ConfigPlayerPrefCache());
        provider.OnFetchSuccess += () =>
        {
            Apply();
            OnFetchSuccess?.Invoke();
        };
        provider.OnFetchError += Apply;
        provider.OnSetDefaultComplete += settings.AutomateFetching ? provider.Fetch : Apply;
        provider.SetDefaultValues(ConfigBlueprint.From(settings.Configs));
    }

    private void Apply()
    {
        data.ApplyFeatures(provider!.GetValue(RemoteConfigKey.game_feature).String);
        data.ApplyData(provider.GetValue(RemoteConfigKey.sdk_config).String);
        IsReady = true;
    }
}
