using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>Squeezes its widget under the finger and lets it spring back.</summary>
public sealed class UIButtonScalable : Component, IButtonListener
{
    private Tween tween;

    public float ScaleFactorIn { get; init; } = 0.9f;
    public float ScaleFactorOut { get; init; } = 1.2f;

    /// <summary>The seconds of each step.</summary>
    public float TimeScale { get; init; } = 0.1f;

    private WidgetEffect Effect => field ??= Get<Widget>().AddEffect();

    void IButtonListener.OnHold()
    {
        if (Object is Button { IsUsable: false })
            return;

        Replace(ScaleTo(ScaleFactorIn));
    }

    void IButtonListener.OnRelease()
    {
        if (Effect.Scale != Vector2.One && IsEnabled)
            Replace(ScaleTo(ScaleFactorOut).Then(() => Replace(ScaleTo(1))));
    }

    protected override void OnDisabled()
    {
        tween.Stop();
        Effect.Reset();
    }

    private Tween ScaleTo(float scale) => Tweens.Count(this, Effect.Scale.X, scale, TimeScale, value => Effect.Scale = new Vector2(value));

    private void Replace(Tween next)
    {
        tween.Stop();
        tween = next;
    }
}

/// <summary>The sound of a click.</summary>
public sealed class UIButtonSound : Component, IButtonListener
{
    public string? SFX_Address { get; set; } = AddressableName.SFX_Button_Common;

    public float Volume { get; init; } = 1;

    void IButtonListener.OnClick()
    {
        if (SFX_Address != null)
            Sounds.Play(SFX_Address, Volume);
    }
}

/// <summary>Closes the panel on which its button lies, or another.</summary>
public sealed class UIButtonClosePanel : Component, IButtonListener
{
    public Panel? PanelParent { get; init; }

    void IButtonListener.OnClick() => (PanelParent ?? Object.FindAbove<Panel>())?.Close();
}

/// <summary>Hears two taps that follow each other quickly.</summary>
public sealed class UIButtonDoubleTapListener : Component, IPointerListener
{
    private double start;
    private double? firstTouch;

    /// <summary>The longest time between the two taps.</summary>
    public float Timeout { get; init; } = 1;

    /// <summary>So long after it has appeared, taps do not count.</summary>
    public float TimeStart { get; init; } = 0.5f;

    public required Action Tapped { get; init; }

    protected override void OnStarted() => start = RealTime.Now;

    protected override void OnDisabled() => firstTouch = null;

    void IPointerListener.OnPointerClick(Press press)
    {
        double now = RealTime.Now;
        if (now - start < TimeStart)
            return;

        if (firstTouch is { } first && now - first < Timeout)
        {
            firstTouch = null;
            Tapped();
            return;
        }

        firstTouch = now;
    }
}

/// <summary>Hears a finger that stays where it is; the press is no click then.</summary>
public sealed class UIButtonLongPress : Component, IPointerListener
{
    private readonly FlowGroup waiting = new(TimeKind.Real);

    public float Seconds { get; init; } = 0.5f;

    public required Action Held { get; init; }

    void IPointerListener.OnPointerDown(Press press) => waiting.Delay(Seconds, () =>
    {
        press.EndPress();
        Held();
    });

    void IPointerListener.OnPointerExit(Press press) => waiting.Stop();

    protected override void OnDisabled() => waiting.Stop();
}
