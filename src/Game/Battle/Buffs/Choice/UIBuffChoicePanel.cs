using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Battle;

/// <summary>Offers three cards, of which the player picks one. It closes after the pick and in no other way.</summary>
public class UIBuffChoicePanel : Panel
{
    private const int Slots = 3;
    private const float CardDelay = 0.1f;
    private const float FirstSpin = 0.4f;
    private const float SpinPerCard = 0.5f;

    /// <summary>Seconds for which only the picked card is shown before the panel closes.</summary>
    private const float PickSeconds = 0.3f;

    private readonly ResourceData costReroll = (ResourceData)new LootParams(new ValueConfigSearch("[Buff_Panel]Cost_Reroll", "Resource;Gem;50").StringValue).Data!;
    private readonly EPickBuffType type;
    private readonly UIBuffItem[] cards;
    private readonly UIBaseButton buttonReroll;
    private readonly UIAdButton adRerollButton;
    private bool hadCards;
    private bool isSettled;
    private bool isLeaving;

    public UIBuffChoicePanel()
        : this(EPickBuffType.Normal, "SkillChoice/Title", Color.Hex("8F63E0"))
    {
    }

    protected UIBuffChoicePanel(EPickBuffType type, string title, Color light)
    {
        this.type = type;
        OverrideBack = true;
        cards = [.. Enumerable.Range(1, Slots).Select(number => new UIBuffItem(type, number))];

        buttonReroll = new UIButtonReroll(costReroll) { Clicked = OnRerollBuff };
        adRerollButton = new UIAdButton
        {
            Place = "pickbuffad",
            Placement = "buff_ad_reroll",
            Key = "SkillChoice/Reroll",
            Look = ButtonLook.Violet,
            Spends = true,
            IsShown = static () => !IsUsedAdReroll,
            Rewarded = OnRerollBuffByAd,
        };

        Add(new Veil { Top = Kit.Veil.WithAlpha(0.88f), Bottom = Color.Hex("2A1B5E").WithAlpha(0.86f) }, index: 0);
        Add(new CardKeys(cards, () => TakesKeys));

        Content = new Overlay
        {
            Components = [new UITweenFadeMove()],
            Children =
            [
                new UISunburst { Size = new Vector2(3000), Light = () => light.WithAlpha(0.36f) },
                new UIRibbon { Key = title, At = new Vector2(0, 436), Components = [new UITweenFadeMove { Offset = new Vector2(0, 120) }] },
                new Row { Spacing = 56, At = new Vector2(0, 14), Children = [.. cards] },
                new Row { Spacing = 32, At = new Vector2(0, -444), IsShown = () => CanReroll, Children = [buttonReroll, adRerollButton] },
                new UIButtonShowActivatedBuff { Anchor = Anchor.TopLeft, Margin = Kit.EdgeMargin, IsShown = () => hadCards },
                new UIResourcePanel(costReroll.Resource) { Anchor = Anchor.TopRight, Margin = 36, IsShown = static () => HasRerolls },
            ],
        };
    }

    public IReadOnlyList<UIBuffItem> Cards => cards;

    public EBuff? Picked => Array.Find(cards, static card => card.IsPicked)?.Entity.Type;

    /// <summary>Whether all cards have settled and none has been picked.</summary>
    public bool CanReroll => isSettled && !isLeaving && HasRerolls;

    /// <summary>Whether the stage's only reroll for an ad has been used.</summary>
    public static bool IsUsedAdReroll => GameController.Instance?.IsRerollByAdInWave == true;

    /// <summary>Whether no other panel or ad covers the choice.</summary>
    private bool TakesKeys => PanelManager.Instance?.Top == this && !adRerollButton.IsBusy;

    /// <summary>False in the tutorial battle, which has no rerolls.</summary>
    private static bool HasRerolls => DataManager.Save.User.SessionGame > 0;

    public override void Show()
    {
        // The first card of a run is picked just before the panel closes.
        hadCards = RunCards.Record?.BuffEquipped.Count > 0;
        base.Show();
        GameUIPanel.Instance?.HideBehind(this);
        InitNewBuffs();
    }

    public override void OnUpdate()
    {
        if (!Input.WasPressed(Key.R) || !TakesKeys || !CanReroll)
            return;

        // In other games, R reloads. The first press only selects the button, so that a habit costs no gems.
        if (Screens.Current.Focused == buttonReroll)
            buttonReroll.Click();
        else
            Screens.Current.Focus(buttonReroll);
    }

    /// <summary>Draws a new row for gems.</summary>
    public void OnRerollBuff()
    {
        if (!CanReroll)
            return;

        if (DataManager.Save.Resources.TryPay(costReroll))
            Reroll("gem");
        else
            Shortage.Answer(costReroll);
    }

    protected override void OnCreated() => Listen(EventKey.PickBuffDone, _ => Run(OnPickBuffDone()));

    private void OnRerollBuffByAd()
    {
        if (!IsOpen || !CanReroll)
            return;

        GameController.Instance?.IsRerollByAdInWave = true;
        Reroll("ad");
    }

    private void Reroll(string paidWith)
    {
        InitNewBuffs(isReroll: true);
        GameController.Instance?.RerollBuff(paidWith);
    }

    private void InitNewBuffs(bool isReroll = false)
    {
        foreach ((UIBuffItem card, BuffEntity entity) in cards.Zip(CardOffer.Next(Slots, type, isReroll)))
        {
            card.SetEntity(entity);
            card.Level = RunCards.LevelOf(entity.Type);
            card.SetInfo();
            card.PrepareAnimation();
        }

        Screens.Current.Focus(null);
        Run(Present());
    }

    private async Task Present()
    {
        isSettled = false;

        for (int i = 0; i < cards.Length && !isLeaving; i++)
        {
            cards[i].Run(cards[i].PlayAnimation(FirstSpin + SpinPerCard * i));
            await Wait(CardDelay);
        }

        await Until(() => cards[^1].CanPick);
        isSettled = true;
        PanelManager.Instance?.NoteNewButtons();
    }

    private async Task OnPickBuffDone()
    {
        if (isLeaving)
            return;

        isLeaving = true;
        CardOffer.Take(type);
        TouchMode = TouchMode.Blocked;

        foreach (UIBuffItem card in cards)
            card.Freeze();

        await Wait(PickSeconds);

        foreach (UIBuffItem card in cards.OrderBy(static card => card.IsPicked))
        {
            card.DisappearAnimation();
            await Wait(CardDelay);
        }

        Close();
    }
}
