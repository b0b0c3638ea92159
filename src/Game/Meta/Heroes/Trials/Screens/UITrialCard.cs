using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>
/// A tall card of a trial screen: a picture, a name, a description and the button that chooses it. Keeping the player's own
/// hero or gun is free; a lent one costs an ad, unless it is the free first try. A click anywhere presses the button.
/// </summary>
public abstract class UITrialCard : Button
{
    private const float AnimationSeconds = 0.25f;

    private readonly WidgetEffect motion;
    private readonly UIBaseButton tryButton;
    private readonly UIAdButton adsButton;
    private Tween tween;

    protected UITrialCard(bool isOwner, string adPlace, float width)
    {
        IsOwner = isOwner;
        IsFocusable = false;
        Size = new Vector2(width, 690);
        motion = AddEffect();
        tryButton = new UIBaseButton
        {
            Name = isOwner ? "ButtonKeep" : "ButtonTry",
            Key = isOwner ? "Trial/Keep" : "Trial/TryFree",
            Look = isOwner ? ButtonLook.Secondary : ButtonLook.Primary,
            IsDefault = isOwner,
            Width = width - 80,
            Clicked = Choose,
            IsShown = () => CanPick && !IsAdRequire,
        };
        adsButton = new UIAdButton { Place = adPlace, Key = "Trial/Try", Look = ButtonLook.Primary, Width = width - 80, Rewarded = Choose, IsShown = () => CanPick && IsAdRequire };
        Stage = new Widget
        {
            Size = new Vector2(width - 28, 380),
            IsClipping = true,
            Children =
            [
                new Image(Kit.Rays) { Size = new Vector2(430), Alpha = 0.5f, IsActive = !isOwner, Components = [new Spinner { DegreesPerSecond = 18 }] },
                new Image("heroes/halo") { Size = new Vector2(400), Alpha = 0.3f, IsGlow = true },
            ],
        };
        Footer = new Widget { Height = 96, Children = [tryButton, adsButton] };
        Children =
        [
            new UICardFrame(() => isOwner ? ERarity.Common : ERarity.Epic),
            new Column
            {
                Anchor = Anchor.Fill,
                Margin = new Edges(14, 19, 14, 42),
                Spacing = 4,
                Children =
                [
                    Stage,
                    new Label { Text = () => Title, Style = TextStyle.Title, MaxWidth = width - 56 },
                    new Label { Text = () => Description, Style = TextStyle.Body with { Size = 25, LineHeight = 1.15f }, Wraps = true, Width = width - 56, Grow = 1 },
                    Footer,
                ],
            },
        ];
    }

    /// <summary>True for the card of the player's own hero or gun.</summary>
    public bool IsOwner { get; }

    public abstract bool IsAdRequire { get; }

    /// <summary>Raised when the card was chosen, after its ad if it needs one.</summary>
    public required Action Chosen { get; init; }

    protected virtual bool CanPick => true;

    protected abstract string Title { get; }

    protected abstract string Description { get; }

    /// <summary>The parent of the card's picture.</summary>
    protected Widget Stage { get; }

    /// <summary>The place of the button.</summary>
    protected Widget Footer { get; }

    /// <summary>Lets the card fall into its place, or lifts it away.</summary>
    public void DOAnimation(bool on) => Animate(on ? 0 : 1, on ? 1 : 0, share => (motion.Alpha, motion.Scale) = (share, new Vector2(1.5f - share / 2)));

    public void Shrink() => Animate(1, 0, share => motion.Scale = new Vector2(share)).With(Ease.InBack);

    protected override void OnClicked()
    {
        if (CanPick)
            (IsAdRequire ? adsButton : tryButton).Click();
    }

    private void Choose() => Chosen();

    private Tween Animate(float from, float to, Action<float> show)
    {
        tween.Stop();
        return tween = Tweens.Count(this, from, to, AnimationSeconds, show);
    }
}
