/*
 * Shows the talents as cards in a sideways scrolling book, with one button below it that fits the
 * current state. A click goes to UpgradeOnClicked, which lets the service open a board and then
 * opens UITalentUpgradePanel. After a pick, that panel runs EffectUpgrade here as it closes, and
 * the card changes only when the icon has reached it.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The book of talents, three cards to a column, and the button that pays for a spin.</summary>
public sealed class UITalentPanel : Panel
{
    private const int ItemPerColumn = 3;
    private const float FlightSeconds = 0.5f;

    private readonly TalentService service;
    private readonly ScrollList<TalentEntity> scrollView;
    /// <summary>
    /// Kept in a field so that OnRefresh can hide the whole group.
    /// </summary>
    private readonly Stack buttons;

    public UITalentPanel(TalentService service)
    {
        this.service = service;
        // Row reads the level at the moment it builds a card; a card that already exists learns of
        // a pick through ShowUpgrade.
        scrollView = new ScrollList<TalentEntity>
        {
            Size = new Vector2(1392, 710),
            At = new Vector2(0, 26),
            IsHorizontal = true,
            IsVertical = false,
            Lanes = ItemPerColumn,
            RowSize = new Vector2(312, 226),
            Spacing = new Vector2(48, 10),
            Items = () => service.Talents,
            Row = talent => new UITalentItem(talent, service.GetLevel(talent.Id)),
        };
        buttons = new Stack { At = new Vector2(0, -474), Children = [.. CreateButtons()], Components = [new UITweenFadeMove { Offset = new Vector2(0, -160) }] };
        Add(new UIWorldBackdrop { Tint = Color.Hex("8C86B8") }, index: 0);
        Content = new Overlay
        {
            Children =
            [
                new Image("talents/book") { Size = new Vector2(1560, 850), At = new Vector2(0, 4), Children = [scrollView], Components = [new UITweenFadeMove { Offset = new Vector2(0, -200) }] },
                buttons,
                new UIScreenBar(EResource.Gold, EResource.Gem),
            ],
        };
    }

    public override void Show()
    {
        base.Show();
        // A board left without a pick opens again at once, and OpenBoard takes no second payment
        // for it. This follows base.Show because UpgradeOnClicked acts only while this panel is on
        // top.
        if (service.HasBoard)
            UpgradeOnClicked();
    }

    /// <summary>Lets a picked talent fly from a point of the screen to its card, which shows the new level on arrival.</summary>
    public async Task EffectUpgrade(TalentEntity talent, Vector2 from)
    {
        // The id doubles as the row index, which holds because TalentTable requires ids to run
        // from 0. If no card is found, only the effect is skipped, as the level is already saved.
        scrollView.ScrollTo(talent.Id);
        if (scrollView.FindRow(talent.Id) is not UITalentItem card)
            return;

        Sprite? icon = ResourcesLoader.GetSprite(AtlasName.Talent, talent.StatKey);
        await UIHelper.FloatIcon(icon, from, card.IconPlace, 2 * FlightSeconds, scale: 2, isMoveSimple: true, isEndEffect: false);
        // The card may have gone during the one-second flight. The level comes from the service,
        // which raised it at the pick.
        if (card.IsAlive)
            card.ShowUpgrade(service.GetLevel(talent.Id));
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();

        // The shrine has its own buttons at the same place.
        buttons.IsVisible = PanelManager.Instance?.GetPanel<UITalentUpgradePanel>() == null;
    }

    private Widget[] CreateButtons()
    {
        // CostUnlockTalent is null when nothing is left to buy, but the price delegate must still
        // return something, so it falls back to this empty price.
        ResourceData nothing = new();
        // The three conditions exclude each other and cover every case: no board but a price, a
        // waiting board, or neither.
        return
        [
            new UIPriceButton
            {
                Name = "ButtonUpgrade",
                Look = ButtonLook.Primary,
                MinWidth = 420,
                IsDefault = true,
                Caption = "Talent/Spin",
                Price = () => service.CostUnlockTalent ?? nothing,
                IsShown = () => !service.HasBoard && service.CostUnlockTalent != null,
                Clicked = UpgradeOnClicked,
            },
            new UIBaseButton { Name = "ButtonBoard", Key = "Talent/Waiting", Look = ButtonLook.Primary, IsDefault = true, IsShown = () => service.HasBoard, Clicked = UpgradeOnClicked },
            new UIBaseButton
            {
                Name = "ButtonComplete",
                Key = "Talent/Complete",
                IsEnabled = static () => false,
                WhyNot = static () => "Talent/Complete",
                IsShown = () => !service.HasBoard && service.CostUnlockTalent == null,
            },
        ];
    }

    private void UpgradeOnClicked()
    {
        // The test for the top panel must stay first, since OpenBoard may take the payment.
        // OpenBoard returns false when the player cannot pay, and then no panel opens.
        if (PanelManager.Instance?.Top == this && service.OpenBoard())
            PanelManager.Open<UITalentUpgradePanel>(panel => panel.Show(this));
    }
}
