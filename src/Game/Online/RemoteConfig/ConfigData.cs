namespace Game.Online;

/// <summary>The kinds of remote values.</summary>
public enum ConfigValueType
{
    Int,
    Float,
    String,
    Boolean,
}

/// <summary>A remote value that the game reads, with its default.</summary>
public sealed record ConfigData(string Name, ConfigValueType Type, string DefaultValue);

/// <summary>The list of remote values, from the settings that are packed with the program.</summary>
public sealed class RemoteConfigServiceSettings
{
    /// <summary>Whether the server is asked as soon as the defaults are set.</summary>
    public bool AutomateFetching { get; init; } = true;

    public IReadOnlyList<ConfigData> Configs { get; init; } = [];

    /// <summary>Without a settings file there are no keys.</summary>
    public static RemoteConfigServiceSettings Instance =>
        Core.ResourcesLoader.Instance.LoadResource<RemoteConfigServiceSettings>(nameof(RemoteConfigServiceSettings)) ?? new();
}

/// <summary>The names of the remote values.</summary>
public static class RemoteConfigKey
{
    /// <summary>A program that is older than this has to be updated.</summary>
    public const string latest_version = nameof(latest_version);

    /// <summary>The feature switches, as JSON.</summary>
    public const string game_feature = nameof(game_feature);

    public const string ads_interval = nameof(ads_interval);
    public const string rating_popup = nameof(rating_popup);
    public const string resume_ads = nameof(resume_ads);
    public const string show_open_ads = nameof(show_open_ads);
    public const string show_open_ads_first_open = nameof(show_open_ads_first_open);

    /// <summary>Settings for ads, testers and developers, as JSON.</summary>
    public const string sdk_config = nameof(sdk_config);

    public const string cloud_message = nameof(cloud_message);
    public const string ads_allow = nameof(ads_allow);
}
