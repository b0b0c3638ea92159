/*
 * Adds a glow and a heart with the whole seconds left to a countdown ring, and makes the heart
 * beat once a second by scaling it at each refresh.
 */
using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>A beating heart with the seconds left, inside a ring that shrinks with the time.</summary>
internal sealed class UIReviveClock : UICountdownRing
{
    private readonly WidgetEffect beat;

    public UIReviveClock(Func<float> secondsLeft, float total) : base(secondsLeft, total)
    {
        Size = new Vector2(300);
        Add(new Image(Kit.Glow) { Size = new Vector2(300), Alpha = 0.5f });
        Image heart = Add(new Image("icons/heart") { Size = new Vector2(200), At = new Vector2(0, -6) });
        heart.Add(new Label { Text = () => $"{(int)SecondsLeft}", Style = TextStyle.Huge, At = new Vector2(0, 8) });
        beat = heart.AddEffect();
    }

    /// <summary>
    /// The fraction falls from nearly 1 to 0 within each second, and the fourth power keeps the
    /// beat short: the scale is about 1.09 at 2.9 s and 1.01 at 2.5 s.
    /// </summary>
    protected override void OnRefresh() => beat.Scale = new Vector2(1 + 0.14f * MathF.Pow(SecondsLeft % 1, 4));
}
