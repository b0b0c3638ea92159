/*
 * Shows the time that TimeGameChallenge counts; the panel does no counting itself. Show sets the
 * full time, SetText brings the rest while the battle runs, and ShowTimeUp ends with 0. Label,
 * colours and sand read the remaining time through delegates, so a new value needs no further
 * call.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>An hourglass with the remaining time. In the last seconds it turns red and ticks.</summary>
public sealed class UITowerBattleTimeChallengeTimerPanel : Panel
{
    private const int UrgentSeconds = 10;

    private static readonly Color Urgent = Color.Hex("FF5D5D");

    private readonly WidgetEffect beat;
    /// <summary>
    /// Show keeps it at 1 or more as well, because the sand divides by it.
    /// </summary>
    private float total = 1;
    private float left;

    public UITowerBattleTimeChallengeTimerPanel()
    {
        TouchMode = TouchMode.Transparent;
        Plate timing = new(Kit.Pill)
        {
            Anchor = Anchor.Top,
            At = new Vector2(20, -34),
            Size = new Vector2(280, 80),
            Components = [new UITweenFadeMove { Offset = new Vector2(0, 140) }],
            Children =
            [
                Hourglass(),
                new Label
                {
                    Name = "TimerLeft",
                    Text = () => $"{TimeSpan.FromSeconds(SecondsLeft).AsCountdown(isLowerCase: true)}",
                    Style = TextStyle.Title with { Size = 52 },
                    TintOf = () => IsUrgent ? Urgent : Color.White,
                    Anchor = Anchor.Fill,
                    Margin = new Edges(64, 0, 20, 0),
                },
            ],
        };
        beat = timing.AddEffect();
        Content = timing;
    }

    /// <summary>Rounded up, so that 0 is only seen when the time is over.</summary>
    public int SecondsLeft => (int)MathF.Ceiling(left);

    /// <summary>
    /// 10.2 seconds show as 11 and are not urgent yet; 9.9 show as 10 and are.
    /// </summary>
    private bool IsUrgent => SecondsLeft <= UrgentSeconds;

    public void Show(float seconds)
    {
        (total, left) = (MathF.Max(seconds, 1), seconds);
        Show();
    }

    public void SetText(float seconds)
    {
        // Read before the time changes, because a tick belongs to a change of the shown number and
        // not to every frame.
        int before = SecondsLeft;
        left = MathF.Max(seconds, 0);
        // A step from 10.01 to 9.99 seconds turns 11 into 10 and ticks. 0 stays silent here, since
        // ShowTimeUp plays the gong.
        if (IsUrgent && SecondsLeft != before && SecondsLeft > 0)
            Beat("Tower/Tick", 1.18f);
    }

    /// <summary>Shows 0 for some seconds and then closes.</summary>
    public void ShowTimeUp(float seconds)
    {
        left = 0;
        Beat("Tower/Gong", 1.6f);
        TimeOut(seconds);
    }

    private void Beat(string sound, float scale)
    {
        Sounds.Play(sound);
        Tweens.Count(this, scale, 1, 0.4f, size => beat.Scale = new Vector2(size)).With(Ease.OutQuad);
    }

    /// <summary>
    /// With 12 of 30 seconds left, the upper sand is filled to 0.4 and the lower to 0.6.
    /// </summary>
    private Image Hourglass() => new("tower-signs/hourglass")
    {
        Anchor = Anchor.Left.By(0.4f, 0.5f),
        Size = new Vector2(96, 128),
        Children = [Sand("tower-signs/sand.upper", 20, () => left / total), Sand("tower-signs/sand.lower", -20, () => 1 - left / total)],
    };

    private Image Sand(string picture, float height, Func<float> amount) => new(picture)
    {
        Size = new Vector2(56, 40),
        At = new Vector2(0, height),
        Amount = amount,
        FillWay = FillWay.Up,
        TintOf = () => IsUrgent ? Urgent : TextStyle.Critical.Color,
    };
}
