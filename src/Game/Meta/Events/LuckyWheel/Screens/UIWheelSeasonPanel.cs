using Game.UI;

namespace Game.Meta;

/// <summary>A screen of the wheel. It closes when the season in which it was opened is over.</summary>
public abstract class UIWheelSeasonPanel(LuckyWheelService wheel) : Panel
{
    protected DateTime SeasonEnd { get; } = wheel.TimeEndSeason;

    public override void OnUpdate()
    {
        if (wheel.TimeEndSeason != SeasonEnd)
            Close();
    }

    protected Widget CreateClock() => new UISeasonClock(() => SeasonEnd);
}
