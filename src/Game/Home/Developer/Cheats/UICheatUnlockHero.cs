/*
 * Offers the heroes by name; Unlock records the chosen one in the user save, picks it through
 * HeroService and opens the claim panel for it.
 */
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Home;

/// <summary>Unlocks, picks and presents a hero without the fragments.</summary>
public sealed class UICheatUnlockHero : Panel
{
    public UICheatUnlockHero(UserSave user, HeroService heroes)
    {
        UICheatChoice<EHero> hero = new(EnumCollection.AllHeroes, static (one, _) => one.ToString());
        Content = CheatKit.Window("Unlock Hero", CheatKit.Line("Hero", hero), new UIButtonCheat("Unlock", Unlock) { IsDefault = true });

        void Unlock()
        {
            // Comes before Pick, so that the hero is already owned when picked.
            user.UnlockHero(hero.Value);
            heroes.Pick(hero.Value);
            PanelManager.Create<UIChestRewardClaimHeroPanel>().Show(hero.Value);
        }
    }
}
