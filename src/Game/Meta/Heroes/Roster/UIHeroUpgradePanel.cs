/*
 * Builds the hero screen around one piece of state, HeroCurrent, the hero on show. Most widgets
 * get functions that read HeroCurrent or its save record, so they follow a change by themselves;
 * the figure and the upgrade views must be told, which SetHero does. A tap on a portrait arrives
 * through SetHero, while opening the panel or being lent a hero goes through Select, which also
 * broadcasts the choice. Picking and unlocking are left to HeroService, and its result decides
 * which effect or popup follows.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The hero screen: browse all heroes, and pick, unlock, level and star the one shown. Browsing changes nothing.</summary>
public sealed class UIHeroUpgradePanel : Panel
{
    /// <summary>The middle of the room between the portraits and the upgrade views.</summary>
    private const float StageX = -160;

    private readonly HeroService heroes;
    private readonly UserSave user;
    private readonly PlayerContext player;
    private readonly UIPlayerActor heroView;
    private readonly UIInventoryHeroInfoView heroInfoView;
    private readonly UIHeroUpgradeView heroUpgradeView;
    private readonly UIStatItemNoListener dmgStat = new();
    private readonly UIStatItemNoListener hpStat = new();

    public UIHeroUpgradePanel(HeroService heroes, UserSave user, PlayerContext player)
    {
        (this.heroes, this.user, this.player) = (heroes, user, player);
        // Set before the widgets are built, since Shown and the functions handed to them depend on
        // it.
        HeroCurrent = user.Hero;
        // A locked hero appears as a shadow, except the one currently lent for a trial.
        heroView = new UIPlayerActor { FigureHeight = 370, IsShadow = () => !Shown.IsUnlocked && HeroCurrent != user.TryHeroCurrent };
        heroInfoView = new UIInventoryHeroInfoView(() => Shown) { At = new Vector2(StageX, 440), Height = 160, Components = [FlyIn(0, 200)] };
        heroUpgradeView = new UIHeroUpgradeView(heroes, () => Shown) { Anchor = Anchor.Right, At = new Vector2(-32, -50), Components = [FlyIn(500, 0)] };
        UIHeroPedestal pedestal = new(heroView) { Anchor = Anchor.Center.By(0.5f, 0), At = new Vector2(StageX, -200), Components = [new UITweenFadeMove()] };

        Add(new UIHeroHall(pedestal), index: 0);
        Content = new Overlay
        {
            Children =
            [
                pedestal,
                heroInfoView,
                new Label { Key = "Trial/PlaysNextRun", Style = TextStyle.Button, Tint = Kit.Good, At = new Vector2(StageX, 390), IsShown = () => HeroCurrent == user.TryHeroCurrent },
                new UIInventoryHeroesView(columns: 2, portraitSize: 160)
                {
                    Picked = () => HeroCurrent,
                    HeroClicked = SetHero,
                    Anchor = Anchor.Left,
                    At = new Vector2(36, -52),
                    Components = [FlyIn(-400, 0)],
                },
                new Column { At = new Vector2(StageX, -344), Spacing = 14, Components = [FlyIn(0, -300)], Children = [Stats(), Passive(), Actions()] },
                heroUpgradeView,
                new UIScreenBar(EResource.Gold, EResource.Gem),
            ],
        };
    }

    /// <summary>The hero shown, which need not be the picked one.</summary>
    public EHero HeroCurrent { get; private set; }

    /// <summary>
    /// Looked up anew on each read, so a widget holding "() =&gt; Shown" moves on to the next hero
    /// together with HeroCurrent.
    /// </summary>
    private HeroSave Shown => user.HeroSaves[HeroCurrent];

    /// <summary>
    /// Without an argument the screen opens on the hero the player has picked, not on the one
    /// browsed last.
    /// </summary>
    public override void Show() => Show(user.Hero);

    public void Show(EHero hero)
    {
        base.Show();
        Select(hero);
    }

    /// <summary>
    /// Changes the hero without a broadcast, because the portrait that calls this sends
    /// SelectHeroInventory itself; other callers use Select. HeroCurrent has to change first:
    /// Present reads the new hero through Shown to find its milestones.
    /// </summary>
    public void SetHero(EHero hero)
    {
        HeroCurrent = hero;
        heroView.Show(hero);
        heroUpgradeView.Present();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen(EventKey.UpdateHeroItemUI, ShowLentHero);
        Listen(EventKey.HeroUpgradeLevelSuccess, heroView.PlayLevelUp);
        // The figure and the star row each play their own part of a star-up.
        Listen(EventKey.HeroUpgradeStarSuccess, () =>
        {
            heroView.PlayStarUp();
            heroInfoView.Stars.PresentLastStar();
        });
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        // These totals come from the player's computed data and not from the save record, and are
        // copied into the two stat widgets at each refresh.
        IStatGroup stats = player.PlayerData.HeroDatas[HeroCurrent].HeroStat;
        dmgStat.SetData(StatKey.Dmg, stats.GetValue(StatKey.Dmg));
        hpStat.SetData(StatKey.Hp, stats.GetValue(StatKey.Hp));
    }

    private static UITweenFadeMove FlyIn(float x, float y) => new() { Offset = new Vector2(x, y), DelayIn = 0.05f };

    private Row Stats() => new() { Spacing = 290, Children = [dmgStat, hpStat] };

    /// <summary>The first hero has no passive; the plate describes the hero instead.</summary>
    private Plate Passive() => new(Kit.Row)
    {
        Size = new Vector2(760, 116),
        Children =
        [
            new Column
            {
                Margin = new Edges(28, 0, 28, 6),
                Children =
                [
                    new Label { Text = () => HeroCurrent.GetPassiveName(), Style = TextStyle.Button, TintOf = () => HeroCurrent.GetShades().Base, IsShown = () => HeroCurrent != EHero.NormalHero },
                    new Label { Text = () => HeroCurrent == EHero.NormalHero ? HeroCurrent.GetDescription() : HeroCurrent.GetPassiveDescription(), Style = TextStyle.Body with { Size = 28 } },
                ],
            },
        ],
    };

    /// <summary>
    /// Three widgets share the middle slot and their conditions keep them apart, as long as the
    /// picked hero is unlocked: an unlocked hero that is not picked shows the pick button, the
    /// picked one shows the mark, and a locked one shows the fragment bar with the unlock button.
    /// </summary>
    private Row Actions() => new()
    {
        Spacing = 28,
        Height = 112,
        Children =
        [
            new UITileButton { Name = "ButtonSkins", Picture = static () => "heroes/skins", Title = "Skin/Title", Clicked = () => Run(LeaveFor<UIHeroSkinPanel>(skins => skins.Show(Shown))) },
            new Widget
            {
                Size = new Vector2(470, 96),
                Children =
                [
                    new UIBaseButton
                    {
                        Name = "ButtonEquipHero",
                        Key = "Hero/Pick",
                        IsDefault = true,
                        Width = 360,
                        Sound = "SFX/UI/sfx_hero_pick",
                        Clicked = EquipHeroOnClicked,
                        IsShown = () => Shown.IsUnlocked && HeroCurrent != user.Hero,
                    },
                    new UIChosenMark("Hero/Picked") { IsShown = () => HeroCurrent == user.Hero },
                    new UIHeroUnlockView(() => HeroCurrent, UnlockHeroOnClicked) { IsShown = () => !Shown.IsUnlocked },
                ],
            },
            new UIButtonShowCollectionTryHero(),
        ],
    };

    /// <summary>
    /// Switches to a hero that has just been lent. The event carries a hero, and one that is not
    /// the current trial hero is ignored, so the player's browsing is not interrupted.
    /// </summary>
    private void ShowLentHero(EHero hero)
    {
        if (hero != user.TryHeroCurrent)
            return;

        Select(hero);
        heroView.PlayStarUp();
    }

    /// <summary>
    /// The panel changes before the broadcast, so listeners that look at HeroCurrent find the new
    /// hero.
    /// </summary>
    private void Select(EHero hero)
    {
        SetHero(hero);
        Messenger.Broadcast(EventKey.SelectHeroInventory, hero);
    }

    private void EquipHeroOnClicked()
    {
        // The figure cheers only when the service accepted the pick.
        if (heroes.Pick(HeroCurrent))
            heroView.Cheer();
    }

    /// <summary>
    /// A refusal leads to the shortage answer only while the hero is still locked. If the hero
    /// turns out to be unlocked already, nothing is missing and nothing is shown.
    /// </summary>
    private void UnlockHeroOnClicked()
    {
        if (heroes.Unlock(HeroCurrent))
            PanelManager.Open<UIChestRewardClaimHeroPanel>(popup => popup.Show(HeroCurrent));
        else if (!Shown.IsUnlocked)
            Shortage.Answer(heroes.UnlockCost(HeroCurrent));
    }
}
