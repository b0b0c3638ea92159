/*
 * Sums up the damage of hit events and shows it in three labels that read the properties through
 * delegates. DummyActor opens the panel when it is set up and closes it on its death or removal.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>Counts all hits on any actor while it is shown.</summary>
public sealed class UIDummyTrackerEvent : Panel
{
    private double? firstTime;

    public UIDummyTrackerEvent()
    {
        TouchMode = TouchMode.Transparent;
        Content = new Plate(Kit.Panel)
        {
            Anchor = Anchor.Top,
            Margin = new Edges(0, 28, 0, 0),
            Children =
            [
                new Column
                {
                    Spacing = 6,
                    Margin = new Edges(40, 30, 32, 36),
                    Children = [Line("DPS: ", () => DPS), Line("Last Damage: ", () => LastDamage), Line("Total Damage: ", () => TotalDamage)],
                },
            ],
        };
    }

    /// <summary>The total divided by the time since the first hit; 0 until a later frame has a hit.</summary>
    public double DPS { get; private set; }

    public double LastDamage { get; private set; }

    public double TotalDamage { get; private set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen(EventKey.GetHit, (hit, _) => Count(hit.Value));
    }

    /// <summary>
    /// The fixed width and left alignment keep the captions in place as the numbers grow.
    /// </summary>
    private static Label Line(string caption, Func<double> value) =>
        new() { Text = () => $"{caption}{value().AsScore()}", Style = TextStyle.Button, Width = 380, TextAlign = new Vector2(0, 0.5f) };

    private void Count(float damage)
    {
        LastDamage = damage;
        TotalDamage += damage;
        firstTime ??= Clock.Now;
        // At the first hit no time has passed, so the check avoids a division by zero. With hits
        // of 100 at second 10 and 100 at second 12, the result is 200 / 2 = 100. It changes only
        // with a hit, so it does not fall during a pause.
        if (Clock.Now > firstTime)
            DPS = TotalDamage / (Clock.Now - firstTime.Value);
    }
}
