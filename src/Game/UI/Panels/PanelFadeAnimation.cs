using System.Numerics;

namespace Game.UI;

/// <summary>Fades and scales its widget in and out, in eleven steps of a sixtieth of a second.</summary>
public sealed class PanelFadeAnimation : UIEntityBehaviour
{
    private const float Seconds = 11 / 60f;

    private Tween tween;

    public bool IsOpening { get; private set; }

    public bool IsClosing { get; private set; }

    public void Show()
    {
        Object.SetActive(true);
        Open();
    }

    /// <summary>Does nothing while it is already opening.</summary>
    public void Open()
    {
        if (IsOpening || !IsEnabled)
            return;

        tween.Stop();
        (IsOpening, IsClosing) = (true, false);
        Set(0.95f, 0);
        tween = Play(share => Set(0.95f + share / 20, share)).Then(Clear);
    }

    /// <summary>Completes when the widget is invisible.</summary>
    public async Task Close()
    {
        if (!IsEnabled)
            return;

        if (!IsClosing)
        {
            tween.Stop();
            (IsOpening, IsClosing) = (false, true);
            tween = Play(share => Set(1 - share / 20, 1 - share));
        }

        await Until(tween);
    }

    public void Hide()
    {
        Object.SetActive(false);
        Clear();
    }

    /// <summary>Makes the widget fully visible at once.</summary>
    public void Clear()
    {
        (IsOpening, IsClosing) = (false, false);
        Effect.Reset();
    }

    protected override void OnDisabled()
    {
        tween.Stop();
        Clear();
    }

    private Tween Play(Action<float> show) => Tweens.Count(this, 0, 1, Seconds, show).With(Ease.OutSine);

    private void Set(float scale, float alpha) => (Effect.Scale, Effect.Alpha) = (new Vector2(scale), alpha);
}
