using Game.Data;

namespace Game.UI;

/// <summary>The remote switch of one feature.</summary>
public sealed record FeatureUnlockable(EFeature Feature, bool IsActive);

/// <summary>The remote switches of all features. They are on unless the remote settings switch them off.</summary>
public sealed class AbGameFeatureUnlock
{
    public List<FeatureUnlockable> Features { get; set; } = [.. Enum.GetValues<EFeature>().Select(static feature => new FeatureUnlockable(feature, true))];

    /// <summary>The player has unlocked the feature, and it is not switched off.</summary>
    public bool IsOpen(EFeature feature) => Has(feature) && DataManager.Save.ButtonFeature.IsUnlock(feature);

    /// <summary>The first entry of a feature counts; a feature without an entry is off.</summary>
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
