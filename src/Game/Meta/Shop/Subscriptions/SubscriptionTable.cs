using Game.Data;

namespace Game.Meta;

public sealed class SubscriptionTable : OfferTable<int, SubscriptionEntity>
{
    protected override string? FindFault(SubscriptionEntity offer) =>
        offer.Id != (int)offer.Type ? $"{offer.Type} must have the Id {(int)offer.Type}"
        : offer.Reward.Data == null ? "Reward is empty"
        : offer.RewardDaily is not [{ Data: not null }, { Data: not null }, ..] ? "a subscription needs two daily rewards"
        : offer.Time <= 0 ? "Time must be positive"
        : null;

    protected internal override void Check(TableCheck check)
    {
        foreach (ESubscription kind in Enum.GetValues<ESubscription>().Where(kind => !Has((int)kind)))
            check.Report(this, $"{kind} has no row");
    }
}
