namespace Game.Data;

/// <summary>Which features of the home screen the player has unlocked.</summary>
public sealed class ButtonFeatureSave : BaseDatasave
{
    public ButtonFeatureSave()
        : base("ButtonFeature") => Complete();

    public Dictionary<EFeature, bool> Features { get; set; } = [];

    public bool IsUnlock(EFeature feature) => Features.GetValueOrDefault(feature);

    public void Unlock(EFeature feature)
    {
        if (IsUnlock(feature))
            return;

        Features[feature] = true;
        Save();
        Messenger.Broadcast(EventKey.UnlockFeature, feature);
    }

    /// <summary>Features that this file does not know yet start locked.</summary>
    protected internal override void Complete()
    {
        foreach (EFeature feature in Enum.GetValues<EFeature>())
            Features.TryAdd(feature, false);
    }
}
