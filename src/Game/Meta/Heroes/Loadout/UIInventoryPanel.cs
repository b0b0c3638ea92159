using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The loadout: the hero with all that is worn at the left, the bag at the right, the heroes to pick along the bottom.</summary>
public sealed class UIInventoryPanel : Panel
{
    private const float PortraitRoom = 150;

    private readonly HeroService heroes;
    private readonly UserSave user;
    private readonly PlayerContext player;
    private readonly UIEquipmentHeroView equipmentHeroView;

    public UIInventoryPanel(Host host, HeroService heroes, UserSave user, PlayerContext player)
    {
        (this.heroes, this.user, this.player) = (heroes, user, player);
        equipmentHeroView = host.Create<UIEquipmentHeroView>();
        InventoryView = host.Create<UIInventoryAllEquipmentView>();
        InventoryView.Margin = new Edges(0, UIScreenBar.Room + 42, 32, PortraitRoom + 4);

        Add(new UIWorldBackdrop(), index: 0);
        Content = new Overlay
        {
            Children =
            [
                new Widget
                {
                    Anchor = Anchor.Fill,
                    Margin = new Edges(20, 14, UIInventoryBag.Room + 10, PortraitRoom),
                    Children = [new Column { Spacing = -10, Children = [equipmentHeroView, HeroButtons()] }],
                },
                new UIInventoryHeroesView(DataManager.Base.Hero.Size, portraitSize: 112)
                {
                    Anchor = Anchor.Bottom,
                    Margin = new Edges(0, 0, 0, 22),
                    HeroClicked = HeroOnClicked,
                    Components = [new UITweenFadeMove { Offset = new Vector2(0, -200), DelayIn = 0.1f }],
                },
                new UIScreenBar(EResource.Gold, EResource.Gem),
                InventoryView,
            ],
        };
    }

    public UIInventoryAllEquipmentView InventoryView { get; }

    /// <summary>The gun's slot, at which the lesson about upgrades points.</summary>
    public UIInventoryEquipmentSlot GetKunaiEquipped() => equipmentHeroView.SlotOf(EEquipment.MainWeapon);

    public override void Show()
    {
        ShowPickedHeroStats();
        InventoryView.Show();
        base.Show();
        EquipmentLessons.InProgressTutorial(this);
    }

    protected override void OnCreated() => Listen(EventKey.UpdateHeroItemUI, _ => ShowPickedHeroStats());

    /// <summary>Shows the stats of the picked hero, even while a trial hero is lent for the next run.</summary>
    private void ShowPickedHeroStats() => player.PlayerData.Init(user.Hero);

    private Row HeroButtons() => new()
    {
        Spacing = Kit.Gap,
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -120), DelayIn = 0.1f }],
        Children =
        [
            new UIButtonShowHeroUpgradePanel(),
            new UIToolButton("ButtonSkins", "heroes/skins") { Key = "Skin/Title", Clicked = () => Run(LeaveFor<UIHeroSkinPanel>()) },
            new UIToolButton("ButtonStats", "features-2/info") { Key = "Loadout/Stats", Clicked = static () => PanelManager.Open<UIInfoStatPanel>() },
        ],
    };

    /// <summary>An unlocked hero is picked at once; a locked one is shown on the hero screen.</summary>
    private void HeroOnClicked(EHero hero)
    {
        if (user.IsUnlockHero(hero))
            heroes.Pick(hero);
        else
            Run(LeaveFor<UIHeroUpgradePanel>(panel => panel.Show(hero)));
    }
}
