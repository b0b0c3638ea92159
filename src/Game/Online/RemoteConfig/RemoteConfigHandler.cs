using Game.Core;

namespace Game.Online;

/// <summary>
/// Asks for the remote values once a run and applies them. Whatever comes of it, the game goes on: with the values of the
/// last run, or else with those that are packed into the program.
/// </summary>
public sealed class RemoteConfigHandler(CloudStartup cloud, ICloudConfig server, ConfigDataHandler data) : Service
{
    private CloudConfigProvider? provider;

    /// <summary>All values have been applied, or will not come.</summary>
    public bool IsReady { get; private set; }

    public event Action? OnFetchSuccess;

    /// <summary>Nothing before the cloud can be asked.</summary>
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
