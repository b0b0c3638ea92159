using System.Text.Json.Serialization;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The player's place in the login weeks. It counts claimed days: one that is not claimed waits.</summary>
public sealed class SevenDaysLoginSaves() : BaseDatasave("SevenDaysLogin")
{
    /// <summary>Purchases of saves that had no packs yet. <see cref="Fix"/> moves them into pack 0.</summary>
    public List<int> ProductBought { get; set; } = [];

    /// <summary>Today's free gift was taken.</summary>
    public bool IsClaimBundleLogin { get; set; }

    public Dictionary<int, SevenDayEventBundleSave> BundleBought { get; set; } = [];

    /// <summary>Counted from 0. A later version may have more weeks, so ask for <see cref="Week"/>.</summary>
    public int CurrentEvent { get; set; }

    public int CurrentDay { get; set; }

    public bool IsClaimDay { get; set; }

    /// <summary>The row of the current week.</summary>
    [JsonIgnore]
    public int Week => Math.Min(CurrentEvent, LastWeek);

    /// <summary>The first week is over, and the later ones give more.</summary>
    [JsonIgnore]
    public bool IsActiveSpecialEvent => CurrentEvent > 0;

    [JsonIgnore]
    public bool IsClaimAllDay => CurrentDay >= SevenDaysLoginTable.Days;

    private static int LastWeek => Math.Max(Host.Current.Get<SevenDaysLoginTable>().Size - 1, 0);

    public override void Fix()
    {
        foreach (int bundle in ProductBought)
            BoughtBundle(0, bundle);
        ProductBought.Clear();

        (CurrentEvent, CurrentDay) = (Math.Max(CurrentEvent, 0), Math.Max(CurrentDay, 0));
        if (IsClaimAllDay)
            NextEvent();
    }

    public override void NextDay()
    {
        IsClaimBundleLogin = false;
        if (!IsClaimDay)
            return;

        IsClaimDay = false;
        CurrentDay++;
        if (IsClaimAllDay)
            NextEvent();
    }

    public bool IsBought(int pack, int bundle) => BundleBought.TryGetValue(pack, out SevenDayEventBundleSave? record) && record.ProductBought.Contains(bundle);

    public void BoughtBundle(int pack, int bundle)
    {
        BundleBought.TryAdd(pack, new SevenDayEventBundleSave());
        if (!IsBought(pack, bundle))
            BundleBought[pack].ProductBought.Add(bundle);
        Save();
    }

    /// <summary>The last week repeats. A player who has bought from every pack can buy the last one again.</summary>
    private void NextEvent()
    {
        (CurrentEvent, CurrentDay, IsClaimDay, IsClaimBundleLogin) = (Math.Max(Math.Min(CurrentEvent + 1, LastWeek), CurrentEvent), 0, false, false);
        if (BundleBought.Count == LastWeek + 1)
            BundleBought[LastWeek] = new SevenDayEventBundleSave();
        Save();
        Host.Current.Find<NotifyQueueService>()?.EnQueue(new NotifyQueueMessage("next-season-7-days", LocalizeText.GetLocalize("SevenDaysLogin/NewWeek")));
    }
}
