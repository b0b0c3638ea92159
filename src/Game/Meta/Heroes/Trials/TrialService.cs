using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The rules of lending a hero or a gun for one run: what is offered, what a trial records, and how it ends.</summary>
public sealed class TrialService(
    UserSave user,
    TryHeroSaves heroes,
    GunTrialSaves guns,
    HotSaleGunTrialSaves gunOffers,
    ResourcesSave wallet,
    PlayerContext player,
    DataFeatures features) : Service
{
    public const string HeroAdPlace = "trial_hero";
    public const string GunAdPlace = "gun_trial";

    private const EHero FreeHero = EHero.AngelHero;
    private const string FreeGun = "Kunai";

    private readonly ValueConfigSearch coinRequire = new("[HeroTries]RerollCost", 500);

    public ResourceData RerollCost => field ??= new ResourceData(EResource.Gold, coinRequire.IntValue);

    /// <summary>The heroes that have a trial record and are still locked, in the order of the records.</summary>
    public IEnumerable<TryHeroSave> LendableHeroes => heroes.Saves.Values.Where(record => !user.IsUnlockHero(record.Hero));

    /// <summary>The gun on trial in the current run, or null.</summary>
    public EquipmentEntity? LentGun => GunTrialSaves.FindGun(guns.TryWeaponCurrent);

    /// <summary>
    /// Called when the first stage of a campaign run is prepared. Decides what the run's trial point offers, and advances
    /// both lists. A run that already has something lent gets no offer.
    /// </summary>
    public TrialOffer BeginRun()
    {
        if (user.TryHeroCurrent != EHero.None || LentGun != null || !heroes.CanTriedHero())
            return TrialOffer.None;

        bool isHeroTurn = user.GetTurnGunOrHero();
        if (isHeroTurn != user.IsTryHeroTurn)
            user.SetGunOrHeroTurn();

        TrialOffer offer = isHeroTurn
            ? new TrialOffer(heroes.GetRecommendHero(), null)
            : new TrialOffer(EHero.None, guns.CanTryGun() ? GunTrialSaves.FindGun(guns.GetRecommendGun()) : null);
        heroes.MoveOn();
        guns.MoveOn();
        return offer;
    }

    public bool IsAdRequired(EHero hero) => hero != FreeHero || heroes.IsFreeHeroForFirstTime;

    public bool IsAdRequired(EquipmentEntity gun) => gun.Id != FreeGun || guns.IsFreeGunForFirstTime;

    /// <summary>Records the trial of a locked hero. It lasts until the end of the current run or, if it is taken at home, of the next one in which he can fight.</summary>
    public void TakeHero(EHero hero)
    {
        if (user.IsUnlockHero(hero))
            return;

        if (!IsAdRequired(hero))
            heroes.FreeFirstTime();
        heroes.SetTried(hero);
        heroes.SetLentForNextRun(!DataManager.Save.DungeonSession.IsPlaying);
        player.PlayerData.SwitchToSavedHero();
        features.HeroTried?.Invoke(hero);
        Messenger.Broadcast(EventKey.UpdateHeroItemUI, hero);
    }

    /// <summary>Records the trial of a gun that has just been put into the hero's hands, and opens its offer.</summary>
    /// <param name="gun">The lent gun.</param>
    /// <param name="rarity">The rarity at which it is lent; the offer is at least Epic.</param>
    public void TakeGun(EquipmentEntity gun, ERarity rarity)
    {
        if (!IsAdRequired(gun))
            guns.FreeFirstTime();
        guns.SetTried(gun.IdNum);
        gunOffers.Activate(gun.IdNum, rarity < ERarity.Epic ? ERarity.Epic : rarity);
    }

    public bool CanReroll() => heroes.GetRerollHero() != EHero.None;

    /// <summary>Recommends the next locked hero. Call it after the player has paid or watched an ad.</summary>
    public bool Reroll()
    {
        if (!CanReroll())
            return false;

        heroes.Recommend(heroes.GetRerollHero());
        return true;
    }

    public bool RerollForGold()
    {
        if (!CanReroll() || !wallet.TryPay(RerollCost))
            return false;

        Logger.Log("Use Coin To Reroll");
        return Reroll();
    }

    /// <summary>
    /// Called when a run ends in any way: takes back what was lent, except a hero who has not fought in it. After a trial, the
    /// next offer is of the other kind.
    /// </summary>
    public void End()
    {
        if (heroes.IsLentForNextRun)
            return;

        guns.SetTryWeapon(GunTrialSaves.NoGun);
        user.SetTryHero(EHero.None);
        player.PlayerData.SwitchToSavedHero();
        if (guns.IsTried || heroes.IsTried)
            user.SetGunOrHeroTurn();
    }
}
