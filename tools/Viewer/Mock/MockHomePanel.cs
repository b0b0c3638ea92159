/*
 * Builds the home screen as one panel and keeps it alive with a little state of its own. The
 * constructor lays the shades and then an Overlay whose parts come from one method each, and each
 * part brings its own tween. Labels read energy and place through functions, so a click only has
 * to change the field. Shop, settings and the gold pill's button leave for another panel, Ask
 * answers for what is locked, and Reward shows a pop-up and then lets the gold pill receive.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Viewer;

/// <summary>Every part of the home screen, with figures of its own in place of the player's.</summary>
internal sealed class MockHomePanel : Panel
{
    /// <summary>
    /// Kept as a field because Counters shows it and Reward holds it and lets it receive.
    /// </summary>
    private readonly UIResourcePill gold;
    /// <summary>
    /// Goes up by 1 with the pill's button and down by 5 with Play: from 26 five plays are
    /// possible, which leave 1.
    /// </summary>
    private int energy = 26;
    private int place = 1;

    public MockHomePanel()
    {
        OverrideBack = true;
        // This image and the next two take the indices 0 to 2, so that they come first among the
        // children, under the content.
        Add(new Image("ui-kit-4/shade.top") { Anchor = Anchor.TopEdge, Height = 190, IsStretched = true }, index: 0);
        Add(new Image("ui-kit-4/shade.bottom") { Anchor = Anchor.BottomEdge, Height = 250, IsStretched = true }, index: 1);
        Add(new Image("ui-kit-4/glow") { Anchor = Anchor.Bottom, Size = new Vector2(1000, 360), At = new Vector2(0, -57), IsStretched = true }, index: 2);

        // Set before the pill is made, so that it starts from this sum. It goes into
        // DataManager.Save, where other readers of gold meet it too.
        DataManager.Save.Resources.SetResource(EResource.Gold, 48_200);
        // Has to exist before Content is built, as Counters puts it into its row right away.
        gold = new UIResourcePill(EResource.Gold) { More = () => Run(LeaveFor<MockShopPanel>()) };
        Content = new Overlay { Children = [Profile(), Counters(), Settings(), Features(), Offers(), Place(), Play(), MenuLeft(), MenuRight()] };
    }

    /// <summary>
    /// The only part that sets no DelayIn; the others follow after 0.05 or 0.1. Offsets point
    /// towards the near edge: up here, down for the bottom rows, sideways for the columns at left
    /// and right.
    /// </summary>
    private static Widget Profile() => new Plate("ui-kit-4/plate")
    {
        Anchor = Anchor.TopLeft,
        Margin = new Edges(28, 24, 0, 0),
        Size = new Vector2(400, 112),
        Components = [new UITweenFadeMove { Offset = new Vector2(0, 160) }],
        Children =
        [
            new Image("ui-kit-4/offer.epic") { Anchor = Anchor.Left, Size = new Vector2(120), Margin = new Edges(8, 0, 0, 0) },
            new Image("portraits/NormalHero") { Anchor = Anchor.Left, Size = new Vector2(92), Margin = new Edges(22, 0, 0, 0) },
            new Label { Anchor = Anchor.TopLeft, Margin = new Edges(148, 12, 0, 0), Text = () => "Ember", Style = TextStyle.Button },
            new UIProgress(Kit.BarLevel)
            {
                Anchor = Anchor.BottomLeft, Margin = new Edges(146, 0, 0, 18), Width = 222, Height = 32, Amount = () => 0.62f, Text = () => "620 / 1,000",
            },
            new Image("ui-kit-4/level") { Anchor = Anchor.BottomLeft, At = new Vector2(98, -10), Children = [new Label { Text = () => "12", Style = TextStyle.Number }] },
        ],
    };

    /// <summary>
    /// Only energy and gold can change here; the gem pill and the timer below energy show fixed
    /// texts.
    /// </summary>
    private Widget Counters() => new Row
    {
        Anchor = Anchor.Top,
        Margin = new Edges(0, 38, 0, 0),
        At = new Vector2(300, 0),
        Spacing = 60,
        Components = [new UITweenFadeMove { Offset = new Vector2(0, 160), DelayIn = 0.05f }],
        Children =
        [
            new UIPill
            {
                Icon = () => "icons/energy", Text = () => $"{energy} / 30", More = () => energy++,
                Children = [new Label { Anchor = Anchor.Bottom.By(0.5f, 1), Text = () => "04:12", Style = TextStyle.Small with { Color = Color.Hex("CFE6FF"), Outline = 0.1f } }],
            },
            gold,
            new UIPill { Icon = () => "icons/gem", Text = () => "1,350", More = Ask },
        ],
    };

    private Widget Settings() => new UIBaseButton
    {
        Look = ButtonLook.Violet,
        Anchor = Anchor.TopRight,
        Margin = new Edges(0, 26, 32, 0),
        MinWidth = 0,
        Width = 96,
        Padding = new Edges(0, 4, 0, 16),
        Icon = () => "icons/menu.settings",
        IconSize = 72,
        Components = [new UITweenFadeMove { Offset = new Vector2(0, 160), DelayIn = 0.1f }],
        Clicked = () => Run(LeaveFor<MockSettingsPanel>()),
    };

    /// <summary>
    /// Quests opens the reward pop-up, the other two are answered by Ask.
    /// </summary>
    private Widget Features() => new Column
    {
        Anchor = Anchor.TopLeft,
        Margin = new Edges(36, 186, 0, 0),
        Spacing = 46,
        Components = [new UITweenFadeMove { Offset = new Vector2(-220, 0), DelayIn = 0.1f }],
        Children =
        [
            new UITileButton { Picture = () => "icons/menu.quest", TitleText = () => "Quests", Clicked = Reward, Children = [Dot()] },
            new UITileButton { Picture = () => "icons/menu.guild", TitleText = () => "Guild", Clicked = Ask },
            new UITileButton { Picture = () => "icons/menu.tower", TitleText = () => "Tower", Clicked = Ask, Children = [Dot()] },
        ],
    };

    private Widget Offers() => new Column
    {
        Anchor = Anchor.TopRight,
        Margin = new Edges(0, 176, 36, 0),
        Spacing = 60,
        Components = [new UITweenFadeMove { Offset = new Vector2(220, 0), DelayIn = 0.1f }],
        Children =
        [
            Offer("legendary", "pickups/chest", "Starter", 23),
            Offer("ultimate", "guns/icon.RifleGun", "Hot gun", 5),
            Offer("rare", "icons/gem", "Gems x2", 28),
        ],
    };

    /// <summary>
    /// The arrow switches between the two titles: 3 - place turns 1 into 2 and 2 into 1. The medals
    /// stay the same for both.
    /// </summary>
    private Widget Place() => new Overlay
    {
        Components = [new UITweenFadeMove { Offset = new Vector2(0, 160), DelayIn = 0.05f }],
        Children =
        [
            new UIHeader { Anchor = Anchor.Top, Margin = new Edges(0, 140, 0, 0), Width = 600, TitleText = () => place == 1 ? "1. Mosslight Ruins" : "2. Amber Gulch" },
            new Row { Anchor = Anchor.Top, Margin = new Edges(0, 258, 0, 0), Spacing = 34, Children = [Medal("medal.on", 10), Medal("medal", 20), Medal("medal.off", 30)] },
            new UIBaseButton
            {
                At = new Vector2(330, 40), MinWidth = 0, Width = 104, Height = 104, Padding = new Edges(0, 2, 0, 14),
                Icon = () => "ui-kit-4/arrow", IconSize = 64, Clicked = () => place = 3 - place,
            },
        ],
    };

    /// <summary>
    /// The cost of 5 stands in three spots: the click, the check in IsEnabled and the label in
    /// MockPlayButton. They have to change together. The check keeps energy from falling below
    /// zero.
    /// </summary>
    private Widget Play() => new Column
    {
        Anchor = Anchor.Bottom,
        Margin = new Edges(0, 0, 0, 48),
        Spacing = 24,
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -260), DelayIn = 0.05f }],
        Children =
        [
            new Plate(Kit.Pill) { Width = 300, Height = 56, Children = [new Label { Text = () => "Best 12 / 30", Style = TextStyle.Label }] },
            new MockPlayButton { Clicked = () => energy -= 5, IsEnabled = () => energy >= 5 },
        ],
    };

    /// <summary>
    /// Shop is the only one of the three that leads to another panel; the other two end in Ask.
    /// </summary>
    private Widget MenuLeft() => new Row
    {
        Anchor = Anchor.BottomLeft,
        Margin = new Edges(60, 0, 0, 48),
        Spacing = 20,
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -260), DelayIn = 0.1f }],
        Children =
        [
            new UIMenuButton { Picture = () => "icons/menu.shop", TitleText = () => "Shop", Clicked = () => Run(LeaveFor<MockShopPanel>()), Children = [Dot()] },
            new UIMenuButton { Picture = () => "features/Loadout", TitleText = () => "Loadout", Clicked = Ask },
            new UIMenuButton { Picture = () => "drones/icon.Bazooka", TitleText = () => "Drones", Clicked = Ask },
        ],
    };

    /// <summary>
    /// Events is switched off for good and so has no Clicked.
    /// </summary>
    private Widget MenuRight() => new Row
    {
        Anchor = Anchor.BottomRight,
        Margin = new Edges(0, 0, 60, 48),
        Spacing = 20,
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -260), DelayIn = 0.1f }],
        Children =
        [
            new UIMenuButton { Picture = () => "icons/skill.ember", TitleText = () => "Skills", Clicked = Ask },
            new UIMenuButton { Picture = () => "features/Talent", TitleText = () => "Talents", Clicked = Ask, Children = [Dot()] },
            new UIMenuButton { Picture = () => "features/DungeonEvent", TitleText = () => "Events", IsEnabled = () => false },
        ],
    };

    /// <summary>
    /// The frame's name also picks the state: "medal.on" gets the check mark, "medal" only the
    /// mask, and "medal.off" a mask at half strength.
    /// </summary>
    private static Column Medal(string frame, int stage) => new()
    {
        Spacing = 2,
        Children =
        [
            new Image($"ui-kit-4/{frame}")
            {
                Children =
                [
                    new Image("ui-kit-4/boss.mask") { Height = 56, Alpha = frame == "medal.off" ? 0.5f : 1 },
                    new Image("ui-kit-4/check") { Anchor = Anchor.BottomRight, Size = new Vector2(36), IsActive = frame == "medal.on" },
                ],
            },
            new Label { Text = () => $"{stage}", Style = TextStyle.Label },
        ],
    };

    private UIOfferButton Offer(string frame, string picture, string title, int hours)
    {
        // Worked out once, outside the function, so that the time left runs down; inside End it
        // would be pushed on at each reading. For 23 hours it lies 23 hours and 10 minutes after
        // the panel was built.
        DateTime end = UtcClock.Now.AddHours(hours).AddMinutes(10);
        return new UIOfferButton { Frame = frame, Picture = () => picture, TitleText = () => title, End = () => end, Clicked = Reward };
    }

    /// <summary>
    /// Makes a new badge at each call, since each button takes one as its own child.
    /// </summary>
    private static Image Dot() => new(Kit.Badge) { Anchor = Anchor.TopRight.By(0.65f, 0.65f) };

    /// <summary>
    /// The short message opens only once the notice is confirmed.
    /// </summary>
    private static void Ask() =>
        PanelManager.ShowNotice("Notice/Notice.FeatureLocked", translate: true).SetConfirmCallback(() => PanelManager.Open<QuickNoti>(panel => panel.SetUp("Copied!", isGood: true)));

    private void Reward()
    {
        // Taken before the pop-up opens, so that the pill is held all the while; the handler gives
        // it back first and only then runs Receive. Of the rewards only the gold has a pill here
        // that takes part.
        IDisposable hold = gold.Hold();
        UIRewardPanel panel = PanelManager.ShowRewards(
        [
            new LootParams("Resource;Gold;500"), new LootParams("Resource;Gem;20"), new LootParams("Equipment;Epic;MainWeapon;-1"),
            new LootParams("Resource;FrozenStone;3"), new LootParams("Hero;NinjaHero"), new LootParams("Exp;120"),
        ]);
        panel.WhenLeft(() =>
        {
            hold.Dispose();
            Run(gold.Receive(System.Numerics.Vector2.Zero));
        });
    }
}

/// <summary>The one amber button, with its price on it.</summary>
internal sealed class MockPlayButton : UIBaseButton
{
    public MockPlayButton()
    {
        Look = ButtonLook.Primary;
        Size = new Vector2(460, 150);
        Key = "Common/Play";
        Face.Spacing = 30;
        // Added to Face, so the price sits within the button's own content, with the spacing of 30
        // set above.
        Face.Add(new Plate("ui-kit-4/play.energy")
        {
            Size = new Vector2(118, 62),
            Children =
            [
                new Image("icons/energy") { Size = new Vector2(58), Anchor = Anchor.Left, At = new Vector2(2, 0) },
                new Label { Text = () => "5", Style = TextStyle.Title with { Size = 40 }, Anchor = Anchor.Right, Margin = new Edges(0, 0, 24, 0) },
            ],
        });
    }
}
