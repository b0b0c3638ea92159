using System.Numerics;

namespace Game.UI;

/// <summary>The red dot at the upper right corner of what it lies on. It takes no touches.</summary>
public abstract class Mark : Widget
{
    private readonly WidgetEffect pulse;

    protected Mark()
    {
        Size = new Vector2(34);
        Anchor = Anchor.TopRight.By(0.65f, 0.65f);
        TouchMode = TouchMode.Transparent;
        pulse = Dot.AddEffect();
        Add(Dot);
    }

    protected Image Dot { get; } = new(Kit.Badge) { Name = "Content" };

    /// <summary>Its size, right now.</summary>
    protected abstract float Pulse { get; }

    protected override void OnUpdate(float delta) => pulse.Scale = new Vector2(Pulse);
}
