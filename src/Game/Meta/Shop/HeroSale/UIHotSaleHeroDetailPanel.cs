using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>One hero's sale. After a purchase the hero is presented, then the loot is shown, and the panel closes with that.</summary>
public sealed class UIHotSaleHeroDetailPanel(HotSaleHeroSaves sales, HotSaleHeroTable table, UserSave user) : UIOfferPanel("HeroSale/Title")
{
    private HotSaleHeroSave? sale;
    private bool isBought;

    public void Show(EHero hero)
    {
        HotSaleHeroEntity row = table.GetSaleHero(hero) ?? throw new ArgumentException($"{hero} has no sale", nameof(hero));
        UIPlayerActor actor = new();
        sale = sales.Get(hero);
        Poster.Show(new Offer
        {
            Product = row.ProductId,
            Picture = UIOfferPoster.Pedestal(actor),
            Lead = hero.GetPassiveName(),
            Heading = LocalizeText.GetLocalize(hero),
            // A lent hero has the level of the player's best one, and this one begins anew.
            Description = $"{hero.GetPassiveDescription()}\n{LocalizeText.GetLocalize("HeroSale/StartLevel", user.HeroSaves[hero].Level)}",
            Rewards = row.RewardsWithHero,
            SaleOff = row.SaleOff,
            IsBought = () => user.IsUnlockHero(hero),
            Bought = result => Purchased(hero, result.TakeLoot()),
        });
        actor.Show(hero);
        Show();
        actor.DropIn("idle/normal", landed: actor.PlayVFXAppear);
    }

    public override void OnUpdate()
    {
        if (!isBought && sale is not { IsRunning: true })
            Close();
    }

    private void Purchased(EHero hero, IReadOnlyList<LootParams> loot)
    {
        isBought = true;
        PanelManager.Open<UIChestRewardClaimHeroPanel>(panel => panel.Show(hero)).OnClosed += () => NotifyPurchase.ShowLoot(loot).WhenLeft(Close);
    }
}
