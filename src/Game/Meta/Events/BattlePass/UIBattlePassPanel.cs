using System.Numerics;
using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The battle pass: a banner with season and level above a road of rewards that scrolls sideways.</summary>
public sealed class UIBattlePassPanel : Panel
{
    private readonly BattlePassService pass;
    private readonly ScrollView road;
    private readonly FilledText seasonTxt = new("Common/Title_Season");
    private readonly int season;
    private double brokenAt;

    public UIBattlePassPanel(BattlePassService pass, BattlePassTable table)
    {
        this.pass = pass;
        season = pass.Season;
        brokenAt = pass.IsPremium ? RealTime.Now - 60 : double.PositiveInfinity;
        UIBattlePassItem[] cards = [.. table.Rows.Select(row => new UIBattlePassItem(pass, row, SecondsSinceBreak))];
        road = new ScrollView { Name = "Road", Grow = 1, Height = UIBattlePassItem.CardSize.Y, IsHorizontal = true, IsVertical = false, Content = new UIBattlePassRoad { Children = cards } };
        Add(new UIWorldBackdrop(), index: 0);
        Content = new Overlay { Children = [Road(), Banner(), new UIScreenBar()] };
    }

    public override void Show()
    {
        base.Show();
        Delay(0.2f, () => road.GlideTo(road.Clamped(new Vector2((pass.GetLevelClaimable() - 3) * UIBattlePassItem.CardSize.X, 0))));
    }

    public override void OnUpdate()
    {
        if (pass.Season != season)
            Close();
        else if (pass.IsPremium && double.IsInfinity(brokenAt) && PanelManager.Instance?.Top == this)
            BreakChain();
    }

    /// <summary>The chains break one after another, from the left edge of the view to the right.</summary>
    private float SecondsSinceBreak(int level) =>
        (float)(RealTime.Now - brokenAt) - 0.3f - 0.09f * Math.Clamp(level - road.Offset.X / UIBattlePassItem.CardSize.X, 0, 12);

    private void BreakChain()
    {
        brokenAt = RealTime.Now;
        Delay(0.3f, static () => Sounds.Play("Pass/Chain"));
    }

    private Plate Road() => new(Kit.Panel)
    {
        Anchor = Anchor.MiddleBand,
        Margin = new Edges(Kit.EdgeMargin, 0, Kit.EdgeMargin, 0),
        At = new Vector2(0, -146),
        Height = UIBattlePassItem.CardSize.Y + 44,
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -300) }],
        Children = [new Row { Anchor = Anchor.Fill, Margin = new Edges(20, 20, 20, 24), Children = [Signposts(), road] }],
    };

    private static Image Signposts() => new("pass/start")
    {
        Size = new Vector2(240, UIBattlePassItem.CardSize.Y),
        Children =
        [
            new Image("pass/ticket") { Size = new Vector2(220, 205), At = new Vector2(0, 226), Components = [new UIHover { Distance = 4 }] },
            new Label { Key = "BattlePass/Premium", Style = TextStyle.Title, MaxWidth = 210, At = new Vector2(0, 104) },
            new Image("play-gifts/parcel.1") { Size = new Vector2(150), At = new Vector2(0, -170) },
            new Label { Key = "Common/Free", Style = TextStyle.Title, MaxWidth = 210, At = new Vector2(0, -284) },
        ],
    };

    private Plate Banner() => new("pass/banner")
    {
        At = new Vector2(40, 378),
        Size = new Vector2(1560, 230),
        Components = [new UITweenFadeMove { Offset = new Vector2(0, 300) }],
        Children =
        [
            new Row
            {
                Anchor = Anchor.Fill,
                Margin = new Edges(110, 0, 120, 10),
                Spacing = 32,
                Children =
                [
                    new UIPassShield(190, () => pass.Level),
                    Progress(),
                    new UIBaseButton
                    {
                        Name = "ButtonPremium",
                        Look = ButtonLook.Primary,
                        Text = PremiumText(),
                        Height = 112,
                        MaxWidth = 400,
                        IsShown = () => !pass.IsPremium,
                        Clicked = PremiumBuyOnClicked,
                    },
                    new UIDoneMark("BattlePass/Premium") { IsShown = () => pass.IsPremium },
                    new UIBaseButton
                    {
                        Name = "ButtonInfo", Look = ButtonLook.Violet, Icon = static () => "features-2/info", IconSize = 60, Padding = new Edges(0, 4, 0, 16), Clicked = PremiumBuyOnClicked,
                    },
                ],
            },
        ],
    };

    private static Func<Phrase> PremiumText()
    {
        IAPManager store = Host.Current.Get<IAPManager>();
        string product = Host.Current.Get<BattlePassTable>().PremiumProductId;
        string name = LocalizeText.GetLocalize("BattlePass/Premium");
        return () => $"{name}  {store.GetPriceFormat(product)}";
    }

    private Widget Progress() => new()
    {
        Grow = 1,
        Height = 150,
        Children =
        [
            new Label { Text = () => seasonTxt.With(season + 1), Style = TextStyle.Huge with { Size = 64 }, Anchor = Anchor.TopLeft },
            new Widget { Anchor = Anchor.TopRight, At = new Vector2(0, -24), IsShown = () => pass.IsRunning, Children = [new UISeasonClock(() => pass.TimeEnd)] },
            new Label
            {
                Key = "Common/Title_BattlePass_NotRunning", Style = TextStyle.Label, Anchor = Anchor.TopRight, At = new Vector2(0, -28), MaxWidth = 340, IsShown = () => !pass.IsRunning,
            },
            new UIProgress(Kit.BarLevel) { Anchor = Anchor.BottomEdge, Margin = new Edges(0, 0, 0, 14), Height = 48, Amount = () => pass.ProgressExp, Text = ExpText },
        ],
    };

    private Phrase ExpText()
    {
        if (pass.ExpOfLevel == 0)
            return LocalizeText.GetLocalize("Common/LevelMax");
        return $"{pass.ExpInLevel:N0} / {pass.ExpOfLevel:N0}";
    }

    private static void PremiumBuyOnClicked() => PanelManager.Open<UIGettingsBattlePassPanel>();
}
