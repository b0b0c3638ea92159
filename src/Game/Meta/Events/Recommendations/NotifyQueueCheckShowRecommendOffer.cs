/*
 * Picks one offer for the notify queue from five candidates. Notify first checks the pause, then
 * asks the candidates in turn, starting at the index kept in the live data. A candidate returns
 * null when its offer is locked, bought or otherwise unavailable. The first one that is not null
 * is queued, and the time and the next index are stored for the following call.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Queues the next available offer of a rotation, unless the last one was shown a short while ago.</summary>
/// <param name="host">Provides the services of the offers.</param>
/// <param name="isCheat">Skips the pause between two offers.</param>
public sealed class NotifyQueueCheckShowRecommendOffer(Host host, bool isCheat = false) : NotifyQueueData("recommend offer show")
{
    private readonly ValueConfigSearch waitTime = new("[OfferRecommend]TimeWait", 2);

    public override Task Notify()
    {
        DataLiveInGame live = host.Get<DataliveManager>().DataLive;
        // The wait is in minutes: with a value of 2, a call 1.5 minutes after the last offer ends
        // here.
        if (!isCheat && (UtcClock.Now - live.LastShowOffer).TotalMinutes < waitTime.IntValue)
            return Task.CompletedTask;

        // CurrentShowOfferIndex refers to positions in this array, so a change of order changes
        // which offer comes next.
        Func<INotifyQueue?>[] offers = [StarterPack, LimitedBundle, LoginBundle, WorldPack, Subscription];
        for (int turn = 0; turn < offers.Length; turn++)
        {
            // Wraps around so that each candidate is asked at most once: from index 3 the order is
            // 3, 4, 0, 1, 2. If 0 is the first available, the next call starts at 1. If none is,
            // time and index stay as they were.
            int index = (live.CurrentShowOfferIndex + turn) % offers.Length;
            if (offers[index]() is not { } offer)
                continue;

            (live.LastShowOffer, live.CurrentShowOfferIndex) = (UtcClock.Now, (index + 1) % offers.Length);
            host.Get<NotifyQueueService>().EnQueue(offer);
            break;
        }

        return Task.CompletedTask;
    }

    private static bool IsUnlocked(EFeature feature) => DataManager.Save.ButtonFeature.IsUnlock(feature);

    private INotifyQueue? StarterPack() => IsUnlocked(EFeature.StarterPack) && host.Get<FlashSaleSaves>().GetSave(EFlashSale.StarterPack) is { IsClaimed: false }
        ? new NotifyQueueShowPanel<UIFlashSaleStarterPackPanel>(static panel => panel.Show(EFlashSale.StarterPack), nameof(UIFlashSaleStarterPackPanel))
        : null;

    private INotifyQueue? LimitedBundle() => IsUnlocked(EFeature.LimitedOffer) && !host.Get<BundleLimitedOfferService>().IsBoughtAll
        ? new NotifyQueueShowPanel<UIBundleLimitedOfferPanel>(static panel => panel.Show(), nameof(UIBundleLimitedOfferPanel))
        : null;

    /// <summary>
    /// The pack is chosen when the panel is shown, not when the offer is queued.
    /// </summary>
    private INotifyQueue? LoginBundle() => IsUnlocked(EFeature.SevenDaysLogin) && host.Get<SevenDaysLoginService>() is { IsBoughtAll: false } login
        ? new NotifyQueueShowPanel<UISevenDaysLoginBundlePanel>(panel => panel.Show(login.GetNeedPack()), nameof(UISevenDaysLoginBundlePanel))
        : null;

    /// <summary>
    /// No feature lock is tested here; an open pack is enough.
    /// </summary>
    private INotifyQueue? WorldPack() => host.Create<NotifyQueueCheckDungeonOfferFlashSale>() is { HasPack: true } offer ? offer : null;

    private INotifyQueue? Subscription() => IsUnlocked(EFeature.Subscription) && !host.Get<SubscriptionService>().IsActiveAny
        ? new NotifyQueueShowPanel<UISubscriptionPanel>(static panel => panel.Show(), "subscription")
        : null;
}
