using System.Numerics;

namespace Game.UI;

/// <summary>
/// Turns its widget into a button that shrinks when pressed, wobbles when clicked and pulses when idle. The action
/// runs after the wobble; clicks during the wobble are ignored.
/// </summary>
public sealed class ImageButtonAnimation : UIEntityBehaviour, IPointerListener
{
    /// <summary>The unit of time in which the animation steps are given.</summary>
    private const float Tick = 1 / 60f;

    private readonly List<StateHandler> uiStateHandlers = [];
    private Tween tween;
    private float squeeze;

    /// <summary>How strongly the animation affects the width and the height.</summary>
    public float XRatio { get; init; } = 1;
    public float YRatio { get; init; } = 1;

    /// <summary>The scale over time while idle.</summary>
    public Curve? HighLightCurve { get; init; }

    public Action? OnClick { get; set; }
    public Action? OnStartClick { get; set; }
    public Action? OnClickFailed { get; set; }
    public Action? OnReleased { get; set; }
    public Action? OnEntered { get; set; }

    public bool CanInteract { get; private set; } = true;

    public bool IsEnter { get; private set; }

    public bool IsClick { get; private set; }

    private WidgetEffect Pulse => field ??= RectTransform.AddEffect();

    /// <summary>Shows the button's content as enabled or as locked.</summary>
    public void SetInteract(bool canInteract)
    {
        CanInteract = canInteract;
        if (uiStateHandlers.Count == 0)
            Object.FindAllBelow(uiStateHandlers);
        foreach (StateHandler handler in uiStateHandlers)
            handler.SetState(canInteract ? StateHandler.StatusState.Current : StateHandler.StatusState.Lock);
    }

    public void AddListener(Action action) => OnClick += action;

    public void RemoveListener(Action action) => OnClick -= action;

    void IPointerListener.OnPointerEnter(Press press)
    {
        if (IsClick || !CanInteract)
            return;

        IsEnter = true;
        OnEntered?.Invoke();
        Play(0, MathF.PI / 2, 8, angle => Set(-MathF.Sin(angle) / 20));
    }

    void IPointerListener.OnPointerExit(Press press)
    {
        if (IsClick || !CanInteract || !IsEnter)
            return;

        IsEnter = false;
        OnReleased?.Invoke();
        float start = squeeze;
        Play(0, MathF.PI / 2, 8, angle => Set(start * (1 - MathF.Sin(angle))));
    }

    void IPointerListener.OnPointerClick(Press press)
    {
        if (!CanInteract)
        {
            OnClickFailed?.Invoke();
            return;
        }

        if (IsClick)
            return;

        (IsEnter, IsClick) = (false, true);
        OnStartClick?.Invoke();
        Play(0, MathF.Tau, 10, angle => Set(MathF.Sin(angle) / 40)).Then(EndClick);
    }

    protected override void OnUpdate(float delta)
    {
        if (HighLightCurve is { Count: > 1 } curve)
            Pulse.Scale = IsEnter || IsClick ? Vector2.One : new Vector2(curve.At(RealTime.Now.Within(curve.Length)));
    }

    protected override void OnDisabled()
    {
        tween.Stop();
        (IsEnter, IsClick) = (false, false);
        Set(0);
    }

    private void EndClick()
    {
        Set(0);
        IsClick = false;
        OnClick?.Invoke();
    }

    private Tween Play(float from, float to, int ticks, Action<float> show)
    {
        tween.Stop();
        return tween = Tweens.Count(this, from, to, ticks * Tick, show).With(Ease.Linear);
    }

    private void Set(float change)
    {
        squeeze = change;
        Effect.Scale = new Vector2(1 + XRatio * change, 1 + YRatio * change);
    }
}
