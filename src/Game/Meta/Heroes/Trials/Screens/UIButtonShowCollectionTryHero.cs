using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Opens the collection of heroes to try in the next run. Grey while there is none to lend.</summary>
public sealed class UIButtonShowCollectionTryHero : UITileButton
{
    public UIButtonShowCollectionTryHero()
    {
        UserSave user = DataManager.Save.User;
        Name = "ButtonTryHeroes";
        Title = "Trial/Try";
        Picture = static () => "features/SaleHero";
        IsEnabled = () => DataManager.Save.TryHero.CanTriedHero() && HasLockedHero(user);
        WhyNot = () => HasLockedHero(user) ? "Trial/NotNow" : "Trial/HasAll";
    }

    protected override void Action() => PanelManager.Open<UITryHeroCollectionsPanel>();

    private static bool HasLockedHero(UserSave user)
    {
        foreach (HeroSave hero in user.HeroSaves.Values)
        {
            if (!hero.IsUnlocked)
                return true;
        }

        return false;
    }
}
