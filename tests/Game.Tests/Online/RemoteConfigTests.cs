using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Tests;

public sealed class RemoteConfigTests
{
    [Fact]
    public void Fetched_values_are_the_defaults_of_the_next_run()
    {
        using Host host = new();
        host.Storage.Write(FileCloudConfig.File, """{ "lives": 3.9, "name": "Fox", "hard": "true" }"""u8);
        (CloudConfigProvider provider, List<string> heard) = Start(host, new FileCloudConfig(host.Storage, new SimulatedFailures(host.Storage)));

        Assert.Equal(1, provider.GetValue("lives").Int);
        provider.Fetch();
        Assert.Equal((3, 3.9f, "Fox", true), (provider.GetValue("lives").Int, provider.GetValue("lives").Float, provider.GetValue("name").String, provider.GetValue("hard").Boolean));
        Assert.Equal(["defaults", "success"], heard);

        (CloudConfigProvider next, _) = Start(host, new FileCloudConfig(host.Storage, new SimulatedFailures(host.Storage)));
        Assert.Equal((3, "Fox", true), (next.GetValue("lives").Int, next.GetValue("name").String, next.GetValue("hard").Boolean));
    }

    [Theory]
    [InlineData("fetch")]
    [InlineData("activate")]
    [InlineData("defaults")]
    public void After_any_failure_the_last_known_values_apply_and_the_fetch_completes(string failing)
    {
        using Host host = new();
        (CloudConfigProvider provider, List<string> heard) = Start(host, new BrokenCloud(failing));
        provider.Fetch();

        Assert.Equal(["defaults", failing == "defaults" ? "success" : "error"], heard);
        Assert.Equal(failing == "defaults", Preferences.Has("lives"));
    }

    [Fact]
    public void The_packaged_settings_contain_the_games_config_keys()
    {
        using Host host = App.Startup.Start();
        ConfigBlueprint blueprint = ConfigBlueprint.From(RemoteConfigServiceSettings.Instance.Configs);

        Assert.Equal(1, blueprint.GetInt(RemoteConfigKey.latest_version));
        Assert.True(blueprint.GetBool(RemoteConfigKey.cloud_message));
    }

    [Fact]
    public void Features_are_switched_by_name_and_invalid_data_is_ignored()
    {
        using Host host = new();
        AbGameFeatureUnlock features = new();
        ConfigDataHandler data = new(features);
        data.ApplyFeatures(ConfigDataHandler.GetStringJson().Replace("""
            "Guild","IsActive":true
            """, """
            "Guild","IsActive":false
            """));
        data.ApplyFeatures("nonsense");
        data.ApplyFeatures("""{ "Features": [null] }""");
        data.ApplyData("""{ "testerIds": [null], "adConfig": { "configs": [null, { "key": "COOLDOWN", "value": 10 }] }, "sdkIdConfig": { "ids": [null] } }""");

        Assert.Equal((true, false), (features.Has(EFeature.Quest), features.Has(EFeature.Guild)));
        Assert.Equal((10, ""), (data.GetConfig().adConfig.GetProperty(EAdConfigProperty.COOLDOWN), data.GetConfig().sdkIdConfig.GetID(EIDType.Mediation).GetValue()));
    }

    [Fact]
    public void Setting_an_ad_property_replaces_its_earlier_value()
    {
        AdConfig config = new();
        config.SetAdProperty(EAdConfigProperty.COOLDOWN, new AdProperty { value = 10 });
        config.SetAdProperty(EAdConfigProperty.COOLDOWN, new AdProperty { value = 20 });

        Assert.Equal((20, 0, 1), (config.Get(EAdConfigProperty.COOLDOWN).value, config.GetProperty(EAdConfigProperty.GAMECOUNT), config.configs.Count));
    }

    private static (CloudConfigProvider Provider, List<string> Heard) Start(Host host, ICloudConfig cloud)
    {
        List<string> heard = [];
        CloudConfigProvider provider = new(cloud, new ConfigPlayerPrefCache());
        provider.OnSetDefaultComplete += () => heard.Add("defaults");
        provider.OnFetchSuccess += () => heard.Add("success");
        provider.OnFetchError += () => heard.Add("error");
        provider.SetDefaultValues(new ConfigBlueprint().SetInt("lives", 1).SetString("name", "Nobody").SetBool("hard", false));
        return (provider, heard);
    }

    private sealed class BrokenCloud(string failing) : ICloudConfig
    {
        public FetchStatus LastFetchStatus => FetchStatus.Success;

        public Task SetDefaults(IReadOnlyDictionary<string, object> defaults) => Do("defaults");

        public Task Fetch() => Do("fetch");

        public Task Activate() => Do("activate");

        public string? Find(string key) => null;

        private Task Do(string step) => step == failing ? Task.FromException(new IOException()) : Task.CompletedTask;
    }
}
