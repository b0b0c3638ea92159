using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The offers that gun trials have opened, at most one for each gun and rarity.</summary>
public sealed class HotSaleGunTrialSaves() : BaseDatasave("HotSaleGunTrial")
{
    public List<HotSaleGunTrialSave> Saves { get; set; } = [];

    /// <summary>The home screen still has to show the pop-up of the offer that was opened last.</summary>
    public bool CanShowGunSale { get; set; }

    public int WeaponShowSale { get; set; } = GunTrialSaves.NoGun;

    public ERarity Rarity { get; set; } = ERarity.Epic;

    [JsonIgnore]
    public int RunningCount
    {
        get
        {
            int count = 0;
            foreach (HotSaleGunTrialSave offer in Saves)
                count += IsRunning(offer) ? 1 : 0;
            return count;
        }
    }

    private static HotSaleGunTrialTable Terms => DataManager.Base.Get<HotSaleGunTrialTable>();

    public static bool IsRunning(HotSaleGunTrialSave offer) => offer is { IsActivated: true, IsEnd: false, Gun: not null } && Terms.Has(offer.Rarity);

    public HotSaleGunTrialSave? Get(int gun, ERarity rarity) => Saves.Find(offer => offer.WeaponId == gun && offer.Rarity == rarity);

    /// <summary>The running offer that ends first, or null.</summary>
    public HotSaleGunTrialSave? GetWeaponNewest()
    {
        HotSaleGunTrialSave? first = null;
        foreach (HotSaleGunTrialSave offer in Saves)
        {
            if (IsRunning(offer) && (first == null || offer.TimeEnd < first.TimeEnd))
                first = offer;
        }

        return first;
    }

    /// <summary>Drops the ended offers and lists the running ones, the one that ends first at the front.</summary>
    public List<HotSaleGunTrialSave> FindRunning()
    {
        RemoveEnded();
        return [.. Saves.Where(IsRunning).OrderBy(static offer => offer.TimeEnd)];
    }

    /// <summary>Starts the offer and schedules its pop-up for the home screen.</summary>
    public void Activate(int gun, ERarity rarity)
    {
        if (Terms.Get(rarity) is not { } terms)
        {
            Logger.LogWarning($"[{Key}] There is no offer for a gun of rarity {rarity}.");
            return;
        }

        if (Get(gun, rarity) is not { } offer)
            Saves.Add(offer = new HotSaleGunTrialSave { WeaponId = gun, Rarity = rarity });
        offer.ActivateHotSale(terms.Time);
        (CanShowGunSale, WeaponShowSale, Rarity) = (true, gun, rarity);
        Save();
    }

    public void Deactivate(int gun, ERarity rarity)
    {
        if (Get(gun, rarity) is not { } offer)
            return;

        offer.IsActivated = false;
        Saves.Remove(offer);
        Save();
    }

    public void ClearPopup()
    {
        (CanShowGunSale, WeaponShowSale) = (false, GunTrialSaves.NoGun);
        Save();
    }

    public void RemoveEnded()
    {
        if (Saves.RemoveAll(static offer => offer.IsEnd) > 0)
            Save();
    }

    public override void Fix() => RemoveEnded();
}
