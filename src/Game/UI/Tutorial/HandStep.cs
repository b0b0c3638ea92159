using Game.Data;

namespace Game.UI;

/// <summary>
/// One step of a lesson on the home screen. A hand points at a button, and nothing else can be pressed until it is
/// clicked. The step is skipped when its button is missing or stops working.
/// </summary>
public sealed class HandStep(ETutorial lesson, int step)
{
    /// <summary>Seconds for the screen's opening animation, before the button is highlighted.</summary>
    private const float ScreenDelay = 0.3f;

    private UITutorialPanel? hand;
    private int clicked;

    /// <summary>Called when the hand appears.</summary>
    public required Func<Button?> Button { get; init; }

    /// <summary>The highlighted widget, if it is larger than the button.</summary>
    public Func<Widget>? Lifted { get; init; }

    /// <summary>Advances the save. It runs in the same click as the button's own action, so both are saved together.</summary>
    public required Action Finish { get; init; }

    public int Clicks { get; init; } = 1;

    /// <summary>Read every frame. True ends the step before all clicks are made.</summary>
    public Func<bool>? IsExhausted { get; init; }

    /// <summary>The analytics event that is sent for each click.</summary>
    public string? TrackAs { get; init; }

    /// <summary>For a screen that is just opening. It is darkened at once, so that no early click can bypass the lesson.</summary>
    public void Begin(Panel screen)
    {
        if (PanelManager.Instance?.Top == screen)
            Open(right: false, ScreenDelay);
    }

    /// <summary>For a screen that is already open.</summary>
    /// <returns>The panel of the hand, or null if the save is at another step.</returns>
    public Panel? BeginNow() => Open(right: true, delay: 0);

    private UITutorialPanel? Open(bool right, float delay)
    {
        if (!DataManager.Save.Tutorial.IsAt(lesson, step))
            return null;

        hand = PanelManager.Open<UITutorialPanel>();
        hand.Run(Point(hand, right, delay));
        return hand;
    }

    private async Task Point(UITutorialPanel panel, bool right, float delay)
    {
        ClickListener listener = new(this);
        try
        {
            if (delay > 0)
                await panel.Wait(delay);

            if (IsExhausted?.Invoke() != true && Button() is { IsActiveInScene: true } button)
            {
                button.Add(listener);
                panel.PointAt(button, Lifted?.Invoke() ?? button, right);
                await panel.Until(() => IsExhausted?.Invoke() == true || button is not { IsAlive: true, IsActiveInScene: true, IsUsable: true });
            }

            if (IsExhausted?.Invoke() == true)
                End();
        }
        finally
        {
            listener.Step = null;
            panel.Deactivate();
        }
    }

    private void Count()
    {
        if (TrackAs != null)
            Messenger.Broadcast(EventKey.Action_TrackTutorial, TrackAs);
        if (++clicked == Clicks)
            End();
    }

    /// <summary>Returns the button to its own screen before its action runs, as the action may look for that screen.</summary>
    private void End()
    {
        hand!.Deactivate();
        Finish();
    }

    private sealed class ClickListener(HandStep step) : Component, IButtonListener
    {
        public HandStep? Step { get; set; } = step;

        public void OnClick() => Step?.Count();
    }
}
