using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The hero running on the spot in the selected skin, above the one button that fits the skin's state.</summary>
internal sealed class UIHeroSkinPreviewView : Widget
{
    private readonly HeroSkinService skins;
    private readonly UIPlayerActor uiActor;
    private string nameKey = "";

    public UIHeroSkinPreviewView(HeroSkinService skins)
    {
        this.skins = skins;
        uiActor = new UIPlayerActor { FigureHeight = 420, Pose = "run/fight", Skin = () => Skin };
        Pedestal = new UIHeroPedestal(uiActor) { Anchor = Anchor.Center.By(0.5f, 0), At = new Vector2(0, -280) };
        Size = new Vector2(760, 1080);
        Children =
        [
            Pedestal,
            new UIHeader { At = new Vector2(0, 420), MinWidth = 460, TitleText = () => Skin == null ? LocalizeText.GetLocalize(HeroSave.Type) : LocalizeText.GetLocalize(nameKey) },
            new Row
            {
                At = new Vector2(0, -380),
                Spacing = Kit.Gap,
                Children =
                [
                    new UIChosenMark("Skin/Worn") { MinWidth = 300, IsShown = () => IsWorn },
                    new UIBaseButton { Name = "ButtonUnEquipSkin", Look = ButtonLook.Violet, Key = "Skin/TakeOff", Clicked = UnEquipSkinOnClicked, IsShown = () => IsWorn },
                    new UIBaseButton
                    {
                        Name = "ButtonEquipSkin",
                        Look = ButtonLook.Primary,
                        Key = "Skin/Wear",
                        IsDefault = true,
                        MinWidth = 360,
                        Sound = "SFX/UI/sfx_skin_wear",
                        Clicked = EquipSkinHeroClicked,
                        IsShown = () => IsOwned && !IsWorn,
                    },
                    new UIPriceButton
                    {
                        Name = "ButtonBuySkin",
                        Look = ButtonLook.Primary,
                        MinWidth = 360,
                        Price = () => Skin?.Cost?.Data as ResourceData ?? new ResourceData(),
                        Clicked = BuySkinHeroResourceClicked,
                        IsShown = () => Skin?.Cost?.Data is ResourceData && !IsOwned,
                    },
                    new UIBuyButton { Product = () => Skin?.ProductId ?? "", MinWidth = 360, Bought = _ => AnnouncePurchase(), IsShown = () => Skin is { IsIAP: true } && !IsOwned },
                    new Plate(Kit.Well) { IsShown = () => Skin == null, Children = [new Label { Key = "Skin/Hint", Style = TextStyle.Body with { Size = 30 }, Margin = new Edges(40, 22) }] },
                ],
            },
        ];
    }

    public UIHeroPedestal Pedestal { get; }

    public HeroSave HeroSave { get; private set; } = new();

    /// <summary>The skin shown; null for the hero's default look.</summary>
    public HeroSkinEntity? Skin { get; private set; }

    private bool IsOwned => Skin != null && skins.IsUnlocked(Skin);

    private bool IsWorn => Skin?.SkinId == HeroSave.SkinEquipped;

    public void Show(HeroSave hero)
    {
        HeroSave = hero;
        Set(hero.GetSkinCurrent());
        uiActor.Show(hero.Type);
    }

    protected override void OnEnabled() => Listen(EventKey.HeroSkinSelected, Set);

    private void Set(HeroSkinEntity? skin) => (Skin, nameKey) = (skin, $"Skin_Name/{skin?.SkinId}");

    private void EquipSkinHeroClicked()
    {
        if (Skin != null && skins.Equip(HeroSave.Type, Skin))
            uiActor.PlayLevelUp();
    }

    private void UnEquipSkinOnClicked()
    {
        skins.UnEquip(HeroSave.Type);
        Set(null);
    }

    private void BuySkinHeroResourceClicked()
    {
        if (Skin != null && skins.Buy(Skin))
            AnnouncePurchase();
    }

    private void AnnouncePurchase()
    {
        uiActor.PlayStarUp();
        Sounds.Play("Jingle/Reward");
        PanelManager.ShowNotice("Skin/You bought this skin success!", translate: true, ENotice.OnlyYes);
    }
}
