using Game.Data;

namespace Game.UI;

/// <summary>
/// One step of a home lesson: a hand points at a live button, and nothing else can be pressed until that was. A button that
/// is missing or stops working never holds the player.
/// </summary>
public sealed class HandStep(ETutorial lesson, int step)
{
    /// <summary>Seconds for a screen to slide in before one of its controls is lifted.</summary>
    private const float ScreenDelay = 0.3f;

    private UITutorialPanel? hand;
    private int clicked;

    /// <summary>Asked when the hand appears.</summary>
    public required Func<Button?> Button { get; init; }

    /// <summary>What stands in the light, if it is more than the button.</summary>
    public Func<Widget>? Lifted { get; init; }

    /// <summary>Moves the save on. The button's own action follows in the same click, so both are written together.</summary>
    public required Action Finish { get; init; }

    public int Clicks { get; init; } = 1;

    /// <summary>Read every frame: true finishes the step before all its clicks.</summary>
    public Func<bool>? IsExhausted { get; init; }

    /// <summary>The name under which analytics hear of each click.</summary>
    public string? TrackAs { get; init; }

    /// <summary>For a screen that is being shown. It is veiled at once, so that no quick click gets ahead of the lesson.</summary>
    public void Begin(Panel screen)
    {
        if (PanelManager.Instance?.Top == screen)
            Open(right: false, ScreenDelay);
    }

    /// <summary>For a screen that is at rest.</summary>
    /// <returns>The hand's panel; null if the save is at another step.</returns>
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

    /// <summary>The control is back on its own screen before its action runs, which may look for that screen.</summary>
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
