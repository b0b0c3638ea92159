/*
 * Shows the stock of one mine tool and reacts to a click, its number key or a hold. With stock
 * left, Select broadcasts the tool, and the button marks itself only when that event comes back
 * through OnEnabled's listener, so one event both marks the chosen tool and unmarks the others.
 * Without stock, a click leads through WatchAd to OnAdEnded, which grants the refill. The stock is
 * read from the save whenever it is needed, while the offer text is kept and rebuilt by
 * UpdateOffer.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>Selects a tool of the mine by click or number key. Without a unit left it offers a refill by ad.</summary>
public sealed class UIButtonQuagmireBooster : UIBaseButton
{
    private readonly Sprite normal = Sprites.Get("ui-kit-3/round.violet");
    private readonly Sprite selected = Sprites.Get("ui-kit-3/round.primary");
    private readonly QuagmireBoosterShape boosterData;
    private readonly QuagmireServices supply;
    private readonly Key key;
    private bool isSelected;
    /// <summary>
    /// Set from the request of an ad until its callback, so that further clicks do not ask for a
    /// second one.
    /// </summary>
    private bool isWatching;
    private string offer = "";

    public UIButtonQuagmireBooster(QuagmireBoosterShape shape, QuagmireServices supply)
    {
        (this.boosterData, this.supply) = (shape, supply);
        int number = (int)shape.Booster + 1;
        // Relies on the digit keys following each other: a booster with the value 0 gets number 1
        // and Digit1. Values above 8 would run past Digit9.
        key = Engine.Key.Digit0 + number;
        // No broadcast announces the first selection, so this has to agree with the tool that
        // UIQuagmire_Grid starts with.
        isSelected = shape.Booster == EQuagmireBooster.Hoek;
        Name = $"Button{shape.Booster}";
        Look = ButtonLook.None;
        Size = new Vector2(190);
        Padding = 0;

        Image icon = Add(new Image { Size = new Vector2(112), At = new Vector2(0, 4) });
        icon.Show(ResourcesLoader.GetSprite(AtlasName.Resources, Resource));
        Add(new Image("ui-kit-6/level.off") { Size = new Vector2(48), At = new Vector2(-70, 68), Children = [new Label { Text = () => $"{number}", Style = TextStyle.Number }] });
        // The count and the offer below share the lower edge; their opposite conditions on Owned
        // show one at a time.
        Add(new Plate(Kit.Pill)
        {
            Size = new Vector2(120, 50),
            At = new Vector2(0, -86),
            IsShown = () => Owned > 0,
            Children = [new Label { Text = () => $"{Owned.AsScore()}", Style = TextStyle.Button }],
        });
        Add(new Image("features-2/advert") { Size = new Vector2(72), At = new Vector2(66, 60), IsShown = () => Owned <= 0 });
        Add(new Plate(Kit.RowOff)
        {
            Size = new Vector2(230, 76),
            At = new Vector2(0, -96),
            IsShown = () => Owned <= 0,
            Children = [new Label { Text = () => offer, Style = TextStyle.Number, Size = new Vector2(206, 60) }],
        });
        UpdateOffer();
    }

    private EResource Resource => boosterData.Booster.GetResource();

    private double Owned => DataManager.Save.Resources.GetResource(Resource);

    protected override void OnEnabled()
    {
        Listen(EventKey.QuagmireBoosterSelected, (EQuagmireBooster booster, QuagmireBoosterShape _) => isSelected = booster == boosterData.Booster);
        Listen(EventKey.UpdateResource, _ => UpdateOffer());
        Listen(EventKey.Action_LoginNewDay, UpdateOffer);
    }

    protected override void OnUpdate(float delta)
    {
        // A panel opened above the mine keeps the number keys from changing the tool beneath it.
        if (Input.WasPressed(key) && PanelManager.Instance?.Top == FindAbove<Panel>())
            Click();
    }

    protected override void OnHoldEvent()
    {
        base.OnHoldEvent();
        // A hold selects but does not start an ad; that is left to Action.
        if (Owned > 0)
            Select();
    }

    protected override void Action()
    {
        if (Owned > 0)
            Select();
        else if (supply.AdsLeft(boosterData.Booster) > 0)
            WatchAd();
        else
            PanelManager.ShowNotice("Notice/Notice.FullAdOpen", translate: true, ENotice.OnlyYes);
    }

    protected override void Draw(Batch batch)
    {
        if (isSelected)
            batch.Light(Vector2.Zero, 360, TextStyle.Small.Color.WithAlpha(0.5f));
        batch.Image(isSelected ? selected : normal, Matrix3x2.Identity, DrawnArea.GrownBy(isSelected ? 0 : -10), Color.White);
    }

    private void Select() => Messenger.Broadcast(EventKey.QuagmireBoosterSelected, boosterData.Booster, boosterData);

    private void UpdateOffer()
    {
        const int PerDay = ConstantValue.QuagmireBoosterAdDay;
        // The text wants the ads used, not those left: with 3 a day and 1 left it shows 2 of 3.
        string claimed = LocalizeText.GetLocalize("Quagmire/AdsClaimed", PerDay - supply.AdsLeft(boosterData.Booster), PerDay);
        offer = $"{Resource.GetLocalize()} x{supply.AdsClaimValue(boosterData.Booster)}\n{claimed}";
    }

    private void WatchAd()
    {
        if (isWatching)
            return;

        isWatching = true;
        string place = $"rebooster_ad_{boosterData.Booster}";
        Host.Current.Get<AdService>().ShowRewardedAd(place, OnAdEnded, place);
    }

    private void OnAdEnded(bool isRewarded)
    {
        // Cleared for both outcomes, so that an ad that ended without a reward can be tried again.
        isWatching = false;
        if (isRewarded)
            PanelManager.ShowRewards(supply.RefillByAd(boosterData.Booster), isLoot: false);
        else
            PanelManager.ShowNotice(LocalizeKey.NoticeKey._Notice_NotAd, translate: true, ENotice.OnlyYes);
    }
}
