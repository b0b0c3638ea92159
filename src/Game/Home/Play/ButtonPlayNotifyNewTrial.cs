using Game.Core;
using Game.Data;

namespace Game.Home;

/// <summary>Shows at the play button that the next run offers a hero or a gun on trial.</summary>
public sealed class ButtonPlayNotifyNewTrial(UserSave user, TryHeroSaves heroes, DataFeatures features) : NotifyCondition
{
    /// <summary>The portrait of the hero, or the picture of the gun.</summary>
    public Sprite? AvatarImg { get; private set; }

    public string TryNewTxt { get; private set; } = "";

    public override bool Validate()
    {
        // A run with a hero lent at home has no trial point.
        if (features.IsTutorialOpen?.Invoke() == true || user.TryHeroCurrent != EHero.None)
            return false;

        return user.GetTurnGunOrHero() ? OffersHero() : OffersGun();
    }

    private bool OffersHero()
    {
        if (!heroes.CanTriedHero() || heroes.GetRecommendHero() is not (not EHero.None and var hero))
            return false;

        AvatarImg = ResourcesLoader.GetSprite(AtlasName.Hero, hero);
        TryNewTxt = LocalizeText.GetLocalize(LocalizeKey.CommonKey._TryNewHero);
        return true;
    }

    private bool OffersGun()
    {
        if (features.RecommendedGun?.Invoke() is not { } gun || DataManager.Base.Equipment.GetEntity(gun) is not { } row)
            return false;

        AvatarImg = ResourcesLoader.GetSprite(AtlasName.Equipment, row.Id);
        TryNewTxt = LocalizeText.GetLocalize(LocalizeKey.CommonKey._TryNewWeapon);
        return true;
    }
}
