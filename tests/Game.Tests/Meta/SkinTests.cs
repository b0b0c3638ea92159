using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Tests.Home;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class SkinTests : IDisposable
{
    private readonly Device device = new();

    private static HeroSave Ember => DataManager.Save.User.HeroSaves[EHero.NormalHero];

    private HeroSkinSaves Owned => device.Host.Get<HeroSkinSaves>();

    public void Dispose() => device.Dispose();

    [Fact]
    public void A_skin_is_bought_once_and_worn_by_the_shown_hero_in_previews_and_in_battle()
    {
        Rewards.Grant(LootParams.Of(EResource.Gem, 700));
        UIPlayerActor preview = PanelManager.Open<UIHeroSkinPanel>().FindBelow<UIPlayerActor>()!;
        device.Press("Skin1");

        Button buy = GameDriver.Find("ButtonBuySkin")!;
        buy.Click();
        buy.Click();
        Assert.Equal((400, true, -1), (device.Gems, Owned.IsUnlockedSkin(1), Ember.SkinEquipped));

        PanelManager.Instance!.Top!.Close();
        device.Press("ButtonEquipSkin");
        Assert.Equal(("Skin1", "Skin1", "PoisonHero"), (preview.Figure!.Skeleton.Name, FigureInBattle(EHero.NormalHero), FigureInBattle(EHero.PoisonHero)));

        device.Press("ButtonUnEquipSkin");
        Assert.Equal(("NormalHero", -1), (preview.Figure.Skeleton.Name, Ember.SkinEquipped));
    }

    [Fact]
    public void A_store_skin_is_granted_even_when_its_screen_has_closed()
    {
        UIHeroSkinPanel panel = PanelManager.Open<UIHeroSkinPanel>();
        device.Press("TabEpic");
        device.Press("Skin8");
        device.Press("ButtonBuy");

        panel.Close();
        device.Press("ButtonStoreGet");

        Assert.True(device.Host.RunUntil(() => Owned.Skins.Count > 0, atMost: 10));
        Assert.Equal([8], Owned.Skins.Keys);
    }

    [Fact]
    public void A_worn_skin_without_a_row_shows_the_own_look_and_is_logged_once()
    {
        Ember.SkinEquipped = 77;
        DataManager.Save.User.Save();

        UIPlayerActor preview = PanelManager.Open<UIHeroSkinPanel>().FindBelow<UIPlayerActor>()!;
        device.Host.Run(1);

        Assert.Equal(("NormalHero", "NormalHero"), (preview.Figure!.Skeleton.Name, FigureInBattle(EHero.NormalHero)));
        Assert.Single(device.Host.Log.Lines, line => line.Text.Contains("unknown skin 77"));
    }

    private string FigureInBattle(EHero hero)
    {
        Character actor = Scenes.Current.Add(device.Host.Templates.Create(HeroTemplates.AddressOf(hero))).Get<Character>();
        HeroOutfitter.Prepare(actor, HeroGameplayDataModel.Own().SetHero(hero));
        return actor.Object.FindBelow<Figure>()!.Skeleton.Name;
    }
}
