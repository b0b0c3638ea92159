using System.Numerics;

namespace Game.UI;

/// <summary>Squeezes its widget under the finger and lets it spring back.</summary>
public sealed class UIButtonScalable : UIEntityBehaviour, IButtonListener
{
    private const float Focused = 1.04f;

    private Tween tween;
    private WidgetEffect? focus;

    public float ScaleFactorIn { get; init; } = 0.9f;
    public float ScaleFactorOut { get; init; } = 1.2f;

    /// <summary>The seconds of each step.</summary>
    public float TimeScale { get; init; } = 0.1f;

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

    void IButtonListener.OnFocus(bool isFocused)
    {
        focus ??= RectTransform.AddEffect();
        focus.Scale = new Vector2(isFocused ? Focused : 1);
    }

    protected override void OnDisabled()
    {
        tween.Stop();
        Effect.Reset();
        focus?.Reset();
    }

    private Tween ScaleTo(float scale) => Tweens.Count(this, Effect.Scale.X, scale, TimeScale, value => Effect.Scale = new Vector2(value));

    private void Replace(Tween next)
    {
        tween.Stop();
        tween = next;
    }
}
