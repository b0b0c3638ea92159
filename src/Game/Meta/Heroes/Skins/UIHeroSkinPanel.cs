using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The skin screen of one hero: the preview at the left, the skins in three tabs at the right.</summary>
public sealed class UIHeroSkinPanel : Panel
{
    private readonly UIHeroSkinPreviewView preview;
    private readonly UIHeroSkinShopView shopView;

    public UIHeroSkinPanel(HeroSkinService skins, HeroSkinTable table)
    {
        preview = new UIHeroSkinPreviewView(skins) { At = new Vector2(-520, 0), Components = [new UITweenFadeMove()] };
        shopView = new UIHeroSkinShopView(table, skin => new UIHeroSkinItem(skin, skins, preview))
        {
            Anchor = Anchor.Center,
            At = new Vector2(420, -30),
            Size = new Vector2(1000, 700),
            Components = [new UITweenFadeMove { Offset = new Vector2(500, 0), DelayIn = 0.05f }],
        };

        Add(new UIHeroHall(preview.Pedestal), index: 0);
        Content = new Overlay { Children = [shopView, preview, new UIScreenBar(EResource.Gem)] };
    }

    public override void Show() => Show(DataManager.Save.User.HeroSaves[DataManager.Save.User.Hero]);

    public void Show(HeroSave hero)
    {
        preview.Show(hero);
        base.Show();
        shopView.SetupFirstTime(hero.GetSkinCurrent());
    }
}
