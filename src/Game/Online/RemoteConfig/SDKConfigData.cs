namespace Game.Online;

/// <summary>Settings for ads, testers and developers. A remote value replaces all of them.</summary>
public sealed class SDKConfigData
{
    public SDKIdConfig sdkIdConfig = new();
    public AdConfig adConfig = new();

    /// <summary>Starts the developer console.</summary>
    public bool debugger;

    /// <summary>Players who are treated as testers.</summary>
    public List<string>? testerIds;
}

public enum EAdConfigProperty
{
    STARTAFTER,
    COOLDOWN,
    GAMECOUNT,
    OPENAD_ENABLED,
    SKIP_AD,
}

public sealed class AdProperty
{
    public EAdConfigProperty key;
    public int value;
}

/// <summary>The integer settings of the ad rules.</summary>
public sealed class AdConfig
{
    public List<AdProperty> configs = [];

    /// <summary>0 for a missing key.</summary>
    public int GetProperty(EAdConfigProperty key) => Find(key)?.value ?? 0;

    public AdProperty Get(EAdConfigProperty key) => Find(key) ?? throw new KeyNotFoundException($"{key} is not set.");

    public void SetAdProperty(EAdConfigProperty key, AdProperty property)
    {
        configs.RemoveAll(one => one.key == key);
        property.key = key;
        configs.Add(property);
    }

    // A plain loop, because the ad buttons ask in every frame.
    private AdProperty? Find(EAdConfigProperty key)
    {
        foreach (AdProperty property in configs)
        {
            if (property.key == key)
                return property;
        }

        return null;
    }
}

/// <summary>The kinds of ids that outside services assign to the game.</summary>
public enum EIDType
{
    FirstNetwork,
    FirstInterstitial,
    FirstRewarded,
    FirstBanner,
    FirstAppOpen,
    FirstNative,
    SecondNetwork,
    SecondInterstitial,
    SecondRewarded,
    SecondBanner,
    SecondAppOpen,
    SecondNative,
    Mediation,
    MediationRewarded,
    Attribution,
}

public sealed class SDKIdConfig
{
    public List<ID> ids = [];

    /// <summary>An empty id for a missing kind.</summary>
    public ID GetID(EIDType kind)
    {
        ID? id = ids.Find(one => one.key == kind);
        Logger.Log($"GET ID : {kind} {id != null}");
        return id ?? new ID();
    }

    public sealed class ID
    {
        public EIDType key;
        public List<string>? values;

        public string GetValue() => values is { Count: > 0 } ? values[0] : "";
    }
}
