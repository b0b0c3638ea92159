using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The screen of a trial point: the player's own card faces the lent one. It pauses the battle and reports exactly one choice.</summary>
public abstract class UITrialPanel : Panel
{
    protected const float CardDelay = 0.1f;
    protected const float ButtonDelay = 0.25f;

    private UITrialCard[] cards = [];
    private bool hasChosen;

    /// <summary>Going back keeps the player's own hero or gun.</summary>
    public sealed override void OnBack() => NoThanksOnClicked();

    public abstract void NoThanksOnClicked();

    protected Widget Build(string titleKey, UITrialCard own, UITrialCard lent, params Widget[] extras)
    {
        cards = [own, lent];
        own.Add(new UITweenFadeMove { Offset = new Vector2(-400, 0) });
        lent.Add(new UITweenFadeMove { Offset = new Vector2(400, 0) });
        Add(new Veil(), index: 0);
        return new Column
        {
            Spacing = 18,
            Components = [new UITweenPlayAudio { SFX_Address = "SFX/UI/sfx_popup_herosale" }],
            Children =
            [
                new Column
                {
                    Components = [new UITweenFadeMove { Offset = new Vector2(0, 160) }],
                    Children = [new UIHeader { Title = titleKey, MinWidth = 640 }, new Label { Key = "Trial/Hint", Style = TextStyle.Label }],
                },
                new Row
                {
                    Spacing = 30,
                    Children = [own, new Label { Key = "Trial/Or", Style = TextStyle.Huge with { Size = 60, Turn = 6 }, Width = 140, Components = [new UITweenScale()] }, lent],
                },
                new Row { Spacing = Kit.Gap, Height = 88, Children = extras, Components = [new UITweenFadeMove { Offset = new Vector2(0, -160) }] },
            ],
        };
    }

    /// <summary>Shrinks both cards and reports after the delay. Later choices are ignored.</summary>
    protected void Choose(float delay, Action report)
    {
        if (hasChosen)
            return;

        hasChosen = true;
        TouchMode = TouchMode.Blocked;
        foreach (UITrialCard card in cards)
            card.Shrink();
        Delay(delay, report);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Undo(Pause.Hold().Dispose);
    }
}
