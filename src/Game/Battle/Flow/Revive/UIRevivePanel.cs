using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// Offers to revive the hero while a countdown runs. The battle stands still meanwhile, so the countdown has a clock of its own.
/// Closing the panel in any other way declines.
/// </summary>
public sealed class UIRevivePanel : Panel
{
    private readonly ResourcesSave wallet;
    private readonly float total = new ValueConfigSearch("[Revive]Time", 3).FloatValue;
    private readonly ResourceData? gemCost = CostOf("[Revive]GemCost");
    private readonly ResourceData? reviveCost = CostOf("[Revive]ReviveCardCost");
    private readonly UIAdButton adButton;
    private float left;
    private bool isRevived;

    public UIRevivePanel(ResourcesSave wallet)
    {
        this.wallet = wallet;
        left = total;
        bool hasCard = reviveCost != null && wallet.HasResource(reviveCost);
        adButton = new UIAdButton { Name = "ButtonAdRevive", Place = "revive", Key = "Revive/ByAd", MinWidth = 280, Height = 112, IsDefault = !hasCard, Rewarded = Revive };
        Row buttons = new() { Spacing = Kit.Gap, Children = [adButton] };
        if ((hasCard ? reviveCost : gemCost) is { } price)
            buttons.Add(PayButton(hasCard ? "ButtonCardRevive" : "ButtonGemRevive", price));

        Content = new UIWindow
        {
            Title = "Common/Revive",
            MinWidth = 700,
            Body = new Column
            {
                Spacing = 22,
                Children =
                [
                    new UIReviveClock(() => left, total) { Margin = new Edges(0, 20, 0, 0) },
                    new Label { Key = OfferKey, Style = TextStyle.Body with { Size = 28 }, Wraps = true, MaxWidth = 600 },
                    buttons,
                    new UIBaseButton { Name = "ButtonGiveUp", Key = "Common/GiveUp", Look = ButtonLook.Danger, Height = 76, MinWidth = 260, Clicked = Close },
                ],
            },
        };
    }

    /// <summary>The countdown pauses while a notice or an ad covers the panel, or the window is not focused.</summary>
    private bool IsCounting => IsOpen && !adButton.IsBusy && !Host.Current.IsPaused && PanelManager.Instance?.Top == this;

    /// <summary>A card can limit the hero to one health point; the offer must not promise more then.</summary>
    private static string OfferKey => GameController.Instance?.GetMainActor()?.HealthHandler?.Ceiling == 1 ? "Revive/OfferOneHealth" : "Revive/Offer";

    /// <param name="reviveCb">Called exactly once, with true for a revive.</param>
    public void Show(Action<bool> reviveCb)
    {
        OnClosed += () => reviveCb(isRevived);
        Show();
    }

    public override void OnUpdate()
    {
        if (!IsCounting)
            return;

        int before = (int)left;
        left = MathF.Max(left - RealTime.Delta * GameTime.TIME_SCALE, 0);
        if (left == 0)
        {
            PlaySFX("SFX/UI/sfx_countdown_end");
            Close();
        }
        else if ((int)left != before)
        {
            PlaySFX("SFX/UI/sfx_countdown");
        }
    }

    private static ResourceData? CostOf(string key) => new LootParams(new ValueConfigSearch(key).StringValue).Data as ResourceData;

    private void Revive()
    {
        isRevived = true;
        Close();
    }

    private UIBaseButton PayButton(string name, ResourceData price) => new()
    {
        Name = name,
        IsDefault = price.Resource != EResource.Gem,
        Look = ButtonLook.Primary,
        // Not dear: the countdown leaves no time for further pauses, and a player who presses again and again means it.
        Spends = true,
        MinWidth = 280,
        Height = 112,
        Icon = () => LootLook.Of(price).Picture?.Name,
        IconSize = 64,
        Text = () => UIPriceButton.PriceText(price.Value, wallet.HasResource(price)),
        Clicked = () => Pay(price),
    };

    private void Pay(ResourceData price)
    {
        if (!IsOpen)
            return;

        if (wallet.TryPay(price))
            Revive();
        else
            Shortage.Answer(price);
    }
}
