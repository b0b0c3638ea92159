using System.Numerics;

namespace Game.UI;

/// <summary>A red dot at the upper right corner of its parent. It ignores touches.</summary>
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

    /// <summary>The current scale of the dot.</summary>
    protected abstract float Pulse { get; }

    /// <summary>Lies on the corner even where the parent has a padding for its text.</summary>
    protected override void OnEnabled()
    {
        if (Outer is { Padding: var padding })
            Margin = new Edges(0, -padding.Top, -padding.Right, 0);
    }

    protected override void OnUpdate(float delta) => pulse.Scale = new Vector2(Pulse);
}
