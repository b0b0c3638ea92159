/*
 * Shows one single chest and decides which of its buttons are visible. The visibility conditions
 * are functions over the service's state, so payments, cooldowns and the lesson change the row
 * without a rebuild. Key and gem presses go through the base class's Press, which blocks double
 * clicks and answers a shortage; ads go through MayShowAd before the ad and OpenViaAdsOnClicked
 * after it. Key presses and ad paths that come to an end lead to OfferKeys.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>A single chest on its plinth, with the ways to open it: a key or else gems, and an ad.</summary>
public sealed class UIChestCard : UIChestBase
{
    private static readonly Vector2 ButtonSize = new(150, 80);

    public UIChestCard(ChestEntity entity, ChestService chests, ResourcesSave wallet)
        : base(entity, chests)
    {
        Size = new Vector2(340, 520);
        LightAt = new Vector2(0, 20);
        // Must precede Children, which places this same button in the row.
        ButtonKey = CreateButtonKey(wallet);
        UIActor chest = new() { FigureHeight = 186, At = new Vector2(0, 38) };
        chest.Show(ChestLook.Of(entity.Type).Figure);
        // Neighbours that hop in step would look mechanical.
        chest.SetTimeScale(1 - 0.06f * (int)entity.Type);
        // The gem button gives way to a held key only on chests that also have an ad; without an
        // ad, key and gems stand side by side.
        Children =
        [
            new Label { Key = $"Shop/Chest_{entity.Type}", Style = TextStyle.Title with { Size = 40 }, Anchor = Anchor.Top, Margin = new Edges(26, 22, 26, 0) },
            new Label { Key = $"Shop/Content_{entity.Type}", Style = TextStyle.Small, Anchor = Anchor.Top, Margin = new Edges(38, 74, 38, 0) },
            new Image("shop/plinth") { At = new Vector2(0, -90) },
            chest,
            GuaranteeRibbon(new Vector2(0, -106)),
            new Row
            {
                Anchor = Anchor.Bottom,
                Margin = new Edges(0, 0, 0, 24),
                Spacing = 4,
                Children = [ButtonAds(), Countdown(), ButtonKey, ButtonGem(ButtonSize, () => entity.HasGemPrice && !IsInLesson && !(entity.HasAd && HoldsKey))],
            },
        ];
    }

    /// <summary>
    /// Public because the tutorial step highlights this button.
    /// </summary>
    public UIBaseButton ButtonKey { get; }

    private bool HoldsKey => Chests.CanOpenKey(Entity);

    /// <summary>
    /// Hides the gem button, the ad button and the countdown, which leaves the key as the only way.
    /// Requiring a held key keeps the other ways open to a player who has none.
    /// </summary>
    private bool IsInLesson => Entity.Type == EChest.Silver && HoldsKey && ChestLesson.IsDue;

    /// <summary>The pause between two ads is over.</summary>
    private bool IsEndAd => Chests.AdCooldown(Entity) == TimeSpan.Zero;

    /// <summary>
    /// The button shows while a key is held. Without one it stays only if the chest lacks an ad or
    /// a gem price: a chest with key, ad and gems shows gems instead, while one with key and ad
    /// alone keeps the button at 0/1.
    /// </summary>
    private UIBaseButton CreateButtonKey(ResourcesSave wallet)
    {
        string? icon = Entity.HasKey ? LootLook.Of(Entity.KeyCost).Picture?.Name : null;
        return new UIBaseButton
        {
            Name = "ButtonKey",
            Look = ButtonLook.Primary,
            Size = ButtonSize,
            Padding = new Edges(14, 8, 16, 20),
            Icon = () => icon,
            IconSize = 52,
            Text = () => $"{wallet.GetResource(Entity.KeyCost.Resource).AsScore()}/1",
            IsShown = () => HoldsKey || (Entity.HasKey && !(Entity.HasAd && Entity.HasGemPrice)),
            Spends = true,
            Clicked = OpenViaKeyOnClicked,
        };
    }

    /// <summary>
    /// Shares its place with Countdown: this one needs the cooldown to be over, the other needs it
    /// running. A silver chest without ads left loses the button, while other kinds keep it at x0
    /// and let MayShowAd explain. An unlimited allowance of -1 reads x1.
    /// </summary>
    private UIAdButton ButtonAds()
    {
        AdService ads = Host.Current.Get<AdService>();
        string place = $"{Entity.Type.ToString().ToLowerInvariant()}_chest";
        return new UIAdButton
        {
            Place = place,
            Look = ButtonLook.Violet,
            Size = ButtonSize with { X = 140 },
            Padding = new Edges(10, 8, 12, 20),
            // Without the ad icon, the number alone would say nothing.
            Text = () => ads.IsFree(place) ? LocalizeText.GetLocalize(LocalizeKey.CommonKey._Free) : (Phrase)$"x{(Chests.AdsLeft(Entity) == ChestEntity.None ? 1 : Chests.AdsLeft(Entity))}",
            IsShown = () => Entity.HasAd && IsEndAd && !IsInLesson && (Entity.Type != EChest.Silver || Chests.HasAdsLeft(Entity)),
            MayShow = MayShowAd,
            Rewarded = OpenViaAdsOnClicked,
            Failed = OfferKeys,
        };
    }

    private Plate Countdown() => new(Kit.Well)
    {
        Name = "AdCountdown",
        Size = ButtonSize with { X = 140 },
        IsShown = () => !IsEndAd && Chests.HasAdsLeft(Entity) && !IsInLesson,
        Children =
        [
            new Label { Key = "Common/Title_FreeIn", Style = TextStyle.Body with { Size = 20 }, At = new Vector2(2, 15), MaxWidth = 122 },
            new Label { Text = () => $"{new ClockText(Chests.AdCooldown(Entity))}", Style = TextStyle.Small with { Size = 24 }, At = new Vector2(0, -13) },
        ],
    };

    private void OpenViaKeyOnClicked()
    {
        // Pays before the offer, so OfferKeys meets a wallet from which the key is already gone.
        Press(Chests.OpenWithKey, Entity.KeyCost);
        OfferKeys();
    }

    private bool MayShowAd()
    {
        if (Chests.CanOpenFreeAd(Entity))
            return true;
        // CanOpenFreeAd fails for two reasons only, so if ads are left, the cooldown must still be
        // running.
        string reason = Chests.HasAdsLeft(Entity) ? LocalizeKey.NoticeKey._Notice_CooldownTimeNotEnd : LocalizeKey.NoticeKey._Notice_FullAdOpen;
        PanelManager.ShowNotice(reason, translate: true, ENotice.OnlyYes);
        OfferKeys();
        return false;
    }

    /// <summary>An ad that ends after the shop has closed still pays, but shows nothing.</summary>
    private void OpenViaAdsOnClicked()
    {
        // OpenWithAd checks the allowance and cooldown again and gives null if either fails, in
        // which case nothing was opened.
        if (Chests.OpenWithAd(Entity) is not { } opening)
            return;
        if (IsAlive && FindAbove<Panel>() is { IsOpen: true })
            ChestPresentation.Show(opening);
        // Waits for the day's last ad; an unlimited allowance counts as left, so it does not lead
        // to an offer here.
        if (!Chests.HasAdsLeft(Entity))
            OfferKeys();
    }

    /// <summary>Queues the key's sale for the home screen, if no key is left.</summary>
    private void OfferKeys()
    {
        if (Entity.HasKey)
            Shortage.QueueSales(Entity.KeyCost);
    }
}
