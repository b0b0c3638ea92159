using Game.Data;

namespace Game.Meta;

/// <summary>The purchases of one pack.</summary>
public sealed class OfferItemSave
{
    public int Id { get; set; }

    /// <summary>Bought at least once, so its first-time bonus is spent.</summary>
    public bool IsBoughtFirstTime { get; set; }

    public int BoughtCount { get; set; }

    public void Bought()
    {
        IsBoughtFirstTime = true;
        BoughtCount++;
        DataManager.Save.Get<OffersSave>().Save();
    }
}
