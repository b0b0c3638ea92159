/*
 * Counts down a guild boss's fight and shows the points won in it. Each update lowers the time,
 * and when it has run out the panel broadcasts the timeout once, which the battle's controller
 * answers by losing the battle. The controller also stops the clock at the boss's final defeat and
 * reports each point. The number shown here is only for display; the points that are donated are
 * counted by the controller.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The clock of a guild boss's fight and the points won in it, under the boss's bar. It runs on game time.</summary>
public sealed class UIBossGuildTimerPanel : Panel
{
    private const string PointIcon = "resources/GuildPoint";
    private const float HurrySeconds = 10;
    private const float FlightTime = 1.8f;

    private readonly UIPill timerLeft;
    private readonly UIPill points;
    /// <summary>
    /// Lags behind the controller's count while points are still in flight.
    /// </summary>
    private int shownPoints;
    private bool isEnd;

    public UIBossGuildTimerPanel()
    {
        TouchMode = TouchMode.Transparent;
        IsPersistent = true;
        timerLeft = new UIPill { Name = "TimerLeft", Width = 230, Icon = static () => "guild-hud/clock", Text = TimeText };
        points = new UIPill { Name = "Points", Width = 150, Icon = static () => PointIcon, Text = () => $"{shownPoints}" };
        Content = new Row
        {
            Anchor = Anchor.Top,
            At = new Vector2(34, -140),
            Spacing = 52,
            LocalScale = new Vector2(0.86f),
            TouchMode = TouchMode.Transparent,
            // The boss's introduction is drawn below this panel.
            IsShown = static () => PanelManager.Instance?.Top is GameUIPanel,
            Children = [timerLeft, points],
        };
    }

    public float SecondsLeft { get; set; } = new ValueConfigSearch("[Guild]TimeBattle", 600).FloatValue;

    /// <summary>Stops the clock permanently.</summary>
    public void Stop() => isEnd = true;

    /// <summary>Lets a point fly from a place in the room to the counter.</summary>
    public void CollectPoint(Vector2 from) => Run(Collect(Screens.Current.FromWindow(Camera.Main.ToWindow(from))));

    public override void OnUpdate()
    {
        if (isEnd)
            return;

        if (SecondsLeft <= 0)
        {
            // Set before the broadcast, so that the timeout is sent only once. The check runs
            // ahead of the subtraction, so it comes one update after the time reached 0.
            isEnd = true;
            Sounds.Play("GuildEvent/TimeUp");
            Messenger.Broadcast(EventKey.BossGuildTimeout);
            return;
        }

        // A tick sounds when the rounded-up second changes: going from 5.01 to 4.99 lowers it from
        // 6 to 5. Reaching 0 makes no tick, because the timeout has a sound of its own.
        float before = MathF.Ceiling(SecondsLeft);
        SecondsLeft = MathF.Max(SecondsLeft - GameTime.Delta, 0);
        if (SecondsLeft is > 0 and <= HurrySeconds && MathF.Ceiling(SecondsLeft) < before)
        {
            timerLeft.Punch();
            Sounds.Play("GuildEvent/Tick");
        }
    }

    private Phrase TimeText()
    {
        // Rounded up, so that 0.3 seconds still read as 1 and 0 appears only when the time is up.
        CountdownText time = TimeSpan.FromSeconds(MathF.Ceiling(SecondsLeft)).AsCountdown(isLowerCase: true);
        if (SecondsLeft > HurrySeconds)
            return $"{time}";
        return $"<color=red>{time}</color>";
    }

    private async Task Collect(Vector2 from)
    {
        // The counter goes up after the icon has landed, not when the boss falls.
        await UIHelper.FloatIcon(Sprites.Get(PointIcon), from, points.IconPlace, FlightTime, scale: 1.6f, isMoveSimple: true);
        shownPoints++;
        Sounds.Play("GuildEvent/Point");
    }
}
