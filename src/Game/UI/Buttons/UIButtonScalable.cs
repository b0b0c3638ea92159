using System.Numerics;

namespace Game.UI;

/// <summary>Shrinks its widget while pressed and springs back on release.</summary>
public sealed class UIButtonScalable : UIEntityBehaviour, IButtonListener
{
    /// <summary>The scale oscillates between these values while the button has keyboard focus.</summary>
    private const float Focused = 1.04f;
    private const float MaxFocused = 1.1f;

    /// <summary>Wider buttons, such as the rows of a list, do not grow by more pixels than one of this width.</summary>
    private const float MaxGrowingWidth = 300;

    private Tween tween;
    private Tween breath;
    private WidgetEffect? focus;

    public float ScaleFactorIn { get; init; } = 0.9f;
    public float ScaleFactorOut { get; init; } = 1.2f;

    /// <summary>The duration of each step in seconds.</summary>
    public float TimeScale { get; init; } = 0.1f;

    void IButtonListener.OnHold()
    {
        if (Object is Button { IsUsable: false })
            return;

        Replace(ScaleTo(ScaleFactorIn));
    }

    void IButtonListener.OnRelease()
    {
        // A quick click ends before the first step of its tween.
        if ((tween.IsRunning || Effect.Scale != Vector2.One) && IsEnabled)
            Replace(ScaleTo(ScaleFactorOut).Then(() => Replace(ScaleTo(1))));
    }

    void IButtonListener.OnFocus(bool isFocused)
    {
        EndFocus();
        if (!isFocused)
            return;

        WidgetEffect size = focus ??= RectTransform.AddEffect();
        float share = MathF.Min(1, MaxGrowingWidth / RectTransform.Size.X);
        breath = Tweens.Count(this, Focused, MaxFocused, 0.45f, scale => size.Scale = new Vector2(1 + (scale - 1) * share)).With(Ease.InOutSine).Repeat(LoopKind.Yoyo);
    }

    protected override void OnDisabled()
    {
        tween.Stop();
        Effect.Reset();
        EndFocus();
    }

    private void EndFocus()
    {
        breath.Stop();
        focus?.Reset();
    }

    private Tween ScaleTo(float scale) => Tweens.Count(this, Effect.Scale.X, scale, TimeScale, value => Effect.Scale = new Vector2(value));

    private void Replace(Tween next)
    {
        tween.Stop();
        tween = next;
    }
}
