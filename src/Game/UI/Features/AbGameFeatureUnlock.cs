using Game.Data;

namespace Game.UI;

/// <summary>A feature that can be switched off from afar.</summary>
public sealed record FeatureUnlockable(EFeature Feature, bool IsActive);

/// <summary>Which features are switched on: all, unless the remote settings say otherwise.</summary>
public sealed class AbGameFeatureUnlock
{
    public List<FeatureUnlockable> Features { get; set; } = [.. Enum.GetValues<EFeature>().Select(static feature => new FeatureUnlockable(feature, true))];

    /// <summary>The first entry of a feature counts; one without an entry is off.</summary>
    public bool Has(EFeature feature)
    {
        foreach (FeatureUnlockable one in Features)
        {
            if (one.Feature == feature)
                return one.IsActive;
        }

        return false;
    }
}
