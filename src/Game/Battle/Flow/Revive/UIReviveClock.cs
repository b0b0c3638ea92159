using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>A beating heart with the seconds left, inside a ring that drains.</summary>
internal sealed class UIReviveClock : Widget
{
    private const float RingWidth = 26;

    private static readonly Color Trough = Color.Hex("1B1433");
    private static readonly Color Face = Color.Hex("3A2F6B");
    private static readonly Color Ring = Color.Hex("FFB627");

    private readonly Func<float> secondsLeft;
    private readonly float total;
    private readonly WidgetEffect beat;

    public UIReviveClock(Func<float> secondsLeft, float total)
    {
        (this.secondsLeft, this.total) = (secondsLeft, total);
        Size = new Vector2(300);
        Add(new Image(Kit.Glow) { Size = new Vector2(300), Alpha = 0.5f });
        Image heart = Add(new Image("icons/heart") { Size = new Vector2(200), At = new Vector2(0, -6) });
        heart.Add(new Label { Text = () => $"{(int)secondsLeft()}", Style = TextStyle.Huge, At = new Vector2(0, 8) });
        beat = heart.AddEffect();
    }

    protected override void OnRefresh() => beat.Scale = new Vector2(1 + 0.14f * MathF.Pow(secondsLeft() % 1, 4));

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.Ellipse(Matrix3x2.Identity, area, Trough);
        batch.Pie(Matrix3x2.Identity, area.GrownBy(-6), total > 0 ? secondsLeft() / total : 0, Ring);
        batch.Ellipse(Matrix3x2.Identity, area.GrownBy(-RingWidth), Trough);
        batch.Ellipse(Matrix3x2.Identity, area.GrownBy(-RingWidth - 6), Face);
    }
}
