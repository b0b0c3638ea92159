/*
 * Deals up to three cards and gives them together after an ad. Show and GetOffer each run one step
 * through Busy, which hides the buttons and blocks Close while the step lasts. InitNewBuffs fills
 * the row and keeps the panel open if a card can be picked; GetBuff picks the cards, notes them in
 * the running session and lets the panel close.
 */
using System.Numerics;
using Game.Battle;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The pedlar's offer in a supply room: up to three cards, all of them for one ad.</summary>
public sealed class UIAdOfferPanel : Panel
{
    private const int MostCards = 3;
    private const float CardDelay = 0.1f;
    private const float FirstSpin = 0.4f;
    /// <summary>
    /// The three cards spin for 0.4, 0.8 and 1.2 seconds, and each starts 0.1 seconds after the one
    /// before.
    /// </summary>
    private const float SpinPerCard = 0.4f;
    private const float PickSeconds = 0.25f;

    /// <summary>A card whose entrance fails does not hold the screen longer than this.</summary>
    private const float LongestEntrance = 4;

    private static readonly Color Light = Color.Hex("2FC6B4");

    private readonly List<UIBuffItem> cards = [];

    // The cards cannot be picked one by one: the ad gives all of them.
    private readonly Row row = new() { Spacing = 56, At = new Vector2(0, 14), TouchMode = TouchMode.Blocked };

    public UIAdOfferPanel()
    {
        Add(new Veil { Top = Kit.Veil.WithAlpha(0.88f), Bottom = Color.Hex("12384A").WithAlpha(0.88f) }, index: 0);
        Content = new Overlay
        {
            Components = [new UITweenFadeMove()],
            Children =
            [
                new UISunburst { Size = new Vector2(3000), Light = static () => Light.WithAlpha(0.36f) },
                new UIRibbon { Key = "Shop/CardOffer", At = new Vector2(0, 436) },
                row,
                new Row
                {
                    Spacing = 32,
                    At = new Vector2(0, -444),
                    IsShown = () => !IsBusy,
                    Children =
                    [
                        new UIBaseButton { Name = "ButtonClose", Key = "Shop/NoThanks", Look = ButtonLook.Danger, Clicked = Close },
                        new UIAdButton { Place = AdService.BuffOfferPlace, Key = "Shop/TakeAll", Look = ButtonLook.Primary, Rewarded = GetOffer },
                    ],
                },
            ],
        };
    }

    public IReadOnlyList<UIBuffItem> Cards => cards;

    /// <summary>While the cards enter or are given, the player can neither close the offer nor take it.</summary>
    public bool IsBusy { get; private set; }

    public override void Show()
    {
        base.Show();
        // Holds the main actor's controls while the offer is shown and gives them back when the
        // panel is left, whichever way it closes.
        if (GameController.Instance?.GetMainActor()?.Locks.Controls.Hold() is { } controls)
            WhenLeft(controls.Dispose);
        GameUIPanel.Instance?.HideBehind(this);
        // Busy runs at once up to its first await, so IsBusy is set before Show returns.
        Run(Busy(InitNewBuffs));
    }

    /// <summary>
    /// Does nothing during a step, so a caller that must close the panel has to clear IsBusy first.
    /// </summary>
    public override void Close()
    {
        if (!IsBusy)
            base.Close();
    }

    /// <summary>Runs a step during which the panel is busy, and closes it if the step returns false or fails.</summary>
    private async Task Busy(Func<Task<bool>> step)
    {
        IsBusy = true;
        bool stays = false;
        try
        {
            stays = await step();
        }
        finally
        {
            // Must come before Close, which ignores the call while IsBusy is set. Being in the
            // finally block, it also frees the panel after an error.
            IsBusy = false;
            if (!stays && IsAlive)
                Close();
        }
    }

    /// <summary>
    /// True keeps the panel open. With no cards on offer the wait ends at once, Exists finds
    /// nothing, and the panel closes.
    /// </summary>
    private async Task<bool> InitNewBuffs()
    {
        foreach (BuffEntity entity in CardOffer.Next(MostCards, EPickBuffType.Offer))
        {
            UIBuffItem card = row.Add(new UIBuffItem(EPickBuffType.Offer, cards.Count + 1) { SendEvent = false, HasKey = false });
            card.SetEntity(entity);
            // The level is set before SetInfo.
            card.Level = RunCards.LevelOf(entity.Type);
            card.SetInfo();
            card.PrepareAnimation();
            cards.Add(card);
        }

        foreach ((int index, UIBuffItem card) in cards.Index())
        {
            card.Run(card.PlayAnimation(FirstSpin + SpinPerCard * index));
            await Wait(CardDelay);
        }

        // Waits for all cards, but at most 4 seconds; after that one usable card is enough to keep
        // the offer.
        await Until(() => cards.TrueForAll(static card => card.CanPick), LongestEntrance);
        return cards.Exists(static card => card.CanPick);
    }

    private void GetOffer()
    {
        // The ad reports back later than the click, so the panel may have closed or become busy in
        // the meantime.
        if (IsOpen && !IsBusy)
            Run(Busy(GetBuff));
    }

    private async Task<bool> GetBuff()
    {
        // Picks first, because the list below takes only cards whose IsPicked is set; one that
        // could not be picked is not recorded in the session.
        cards.ForEach(static card => card.BuffOnClicked());
        CardOffer.Take(EPickBuffType.Offer);
        if (GameController.Instance?.GetSession() is { } run)
        {
            run.AngelPicks.AddRange(cards.Where(static card => card.IsPicked).Select(static card => card.Entity.Type));
            run.Save();
        }

        await Wait(PickSeconds);
        foreach (UIBuffItem card in cards)
        {
            card.DisappearAnimation();
            await Wait(CardDelay);
        }

        // Makes Busy close the panel once the cards have been sent off.
        return false;
    }
}
