namespace Game.UI;

/// <summary>Shows the time next to a slider for a moment after it was moved.</summary>
public sealed class ScrubBarTimer : Component
{
    private float currentTimer;
    private int seconds;

    /// <summary>How long the time stays visible, in seconds.</summary>
    public float CooldownTime { get; init; } = 0.5f;

    /// <summary>The time as "01 : 15", or an empty text.</summary>
    public Phrase Text => currentTimer > 0 ? $"{seconds / 60:00} : {seconds % 60:00}" : "";

    public void OnScrubBarSliderMove(float value)
    {
        seconds = (int)value;
        currentTimer = CooldownTime;
    }

    protected override void OnUpdate(float delta) => currentTimer -= delta;
}
