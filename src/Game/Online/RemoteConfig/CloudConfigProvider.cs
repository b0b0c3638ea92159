/*
 * Connects the game's typed defaults with a cloud service and a local cache. SetDefaultValues
 * comes first: it puts cached values into the blueprint and hands them to the cloud. Fetch then
 * activates new values and writes them back into the same blueprint and the cache. Both run as
 * tasks and report their end by events, while GetValue reads what the cloud holds at that moment.
 */
namespace Game.Online;

/// <summary>
/// Fetches remote values from the cloud. Fetched values become the defaults of the next run, so the last known values
/// apply from its first frame, even offline.
/// </summary>
public sealed class CloudConfigProvider(ICloudConfig cloud, IConfigCache cache) : Owner, IConfigProvider
{
    private ConfigBlueprint defaultConfig = new();

    public event Action? OnFetchSuccess;
    public event Action? OnFetchError;
    public event Action? OnSetDefaultComplete;

    public override TimeKind Time => TimeKind.Real;

    public IConfigValue GetValue(string key) => new CloudConfigValue(cloud.Find(key));

    public void SetDefaultValues(ConfigBlueprint blueprint)
    {
        // The cache must be loaded before the export in HandOverDefaults, or the cloud would get
        // the packed defaults. The caller's blueprint is changed in place.
        cache.Load(blueprint);
        defaultConfig = blueprint;
        Run(HandOverDefaults());
    }

    public void Fetch() => Run(FetchAndActivate());

    private async Task HandOverDefaults()
    {
        try
        {
            await cloud.SetDefaults(defaultConfig.Export());
        }
        catch (Exception error)
        {
            Logger.LogWarning($"[Remote config] defaults were refused: {error.Message}");
        }

        // Raised after a refusal too, so a listener that waits for the defaults still goes on.
        OnSetDefaultComplete?.Invoke();
    }

    private async Task FetchAndActivate()
    {
        // Stays false after an exception and after any status but Success, so one fetch raises one
        // of the two events.
        bool isDone = false;

        try
        {
            await cloud.Fetch();

            if (cloud.LastFetchStatus == FetchStatus.Success)
            {
                await cloud.Activate();
                KeepValues();
                isDone = true;
            }
        }
        catch (Exception error)
        {
            Logger.LogWarning($"[Remote config] no new values: {error.Message}");
        }

        (isDone ? OnFetchSuccess : OnFetchError)?.Invoke();
    }

    private void KeepValues()
    {
        // The keys are copied because the loop writes to the dictionary they come from. Only keys
        // of the blueprint are kept; other fetched keys are not cached.
        foreach (string key in defaultConfig.StringKeys.ToArray())
            defaultConfig.SetString(key, GetValue(key).String);
        foreach (string key in defaultConfig.IntKeys.ToArray())
            defaultConfig.SetInt(key, GetValue(key).Int);
        foreach (string key in defaultConfig.FloatKeys.ToArray())
            defaultConfig.SetFloat(key, GetValue(key).Float);
        foreach (string key in defaultConfig.BoolKeys.ToArray())
            defaultConfig.SetBool(key, GetValue(key).Boolean);

        cache.Cache(defaultConfig);
    }
}
