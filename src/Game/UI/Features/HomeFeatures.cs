using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Hooks of the home screen's arrival flow. Features fill them at start; an empty hook is skipped.</summary>
public sealed class HomeFeatures
{
    /// <summary>
    /// Makes the poster of the subscriptions, or null if it is not due; it is shown once per run of the program. The home screen
    /// shows it when nothing else has wanted the player's attention for a moment.
    /// </summary>
    public Func<INotifyQueue?>? OfferSubscription { get; set; }

    /// <summary>Makes the pop-up that follows when the starter pack has just been unlocked.</summary>
    public Func<INotifyQueue>? StarterPack { get; set; }

    /// <summary>Starts a sale, or restarts one that had ended.</summary>
    public Action<EFlashSale>? StartFlashSale { get; set; }

    /// <summary>Shows an offer for a price that the player cannot pay and returns whether it did. <see cref="Shortage"/> asks it.</summary>
    public Func<ResourceData, bool>? CheckShowFlashSale { get; set; }

    /// <summary>Make the pop-ups of every arrival, in this order.</summary>
    public List<Func<INotifyQueue>> Arrivals { get; } = [];

    /// <summary>Makes the offer that follows a battle.</summary>
    public Func<INotifyQueue>? RecommendedOffer { get; set; }

    /// <summary>Continues the lessons, and returns whether they block the home screen.</summary>
    public Func<bool>? Tutorial { get; set; }

    /// <summary>A lesson is shown or comes next. No offer is queued meanwhile.</summary>
    public Func<bool> IsLessonRunning { get; set; } = static () => false;

    /// <summary>A second screen after the announcement of a feature.</summary>
    public Dictionary<EFeature, Func<Task>> Introductions { get; } = [];
}
