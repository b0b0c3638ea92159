using Game.Data;

namespace Game.Meta;

public sealed class SubscriptionSaves() : BaseDatasave("Subscription")
{
    public Dictionary<ESubscription, SubscriptionSave> Saves { get; set; } = Enum.GetValues<ESubscription>().ToDictionary(static kind => kind, EntryFor);

    /// <summary>Today's daily reward has not been taken. One flag serves both kinds.</summary>
    public bool CanReward { get; set; }

    public SubscriptionSave Get(ESubscription kind) => Saves[kind];

    public override void NextDay() => CanReward = true;

    public override void Fix()
    {
        foreach (SubscriptionSave ended in Saves.Values.Where(static save => save is { IsActivated: true, IsRunning: false }))
        {
            ended.IsActivated = false;
            Save();
        }
    }

    protected internal override void Complete()
    {
        foreach (ESubscription kind in Enum.GetValues<ESubscription>())
            Saves.TryAdd(kind, EntryFor(kind));
    }

    private static SubscriptionSave EntryFor(ESubscription kind) => new() { Id = (int)kind, Type = kind };
}
