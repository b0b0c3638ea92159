using System.Numerics;

namespace Engine;

/// <summary>A tree of widgets that fills the window. Canvases with a higher order are in front.</summary>
public sealed class Canvas : Widget
{
    private Screens? screens;

    public Canvas(int order = 0)
    {
        Order = order;
        Anchor = Anchor.Fill;
    }

    public int Order { get; }

    /// <summary>How the canvas adapts to a window with another aspect ratio than the design.</summary>
    public ScreenMatchMode MatchMode { get; set => Change(ref field, value); } = ScreenMatchMode.Expand;

    protected override void OnCreated()
    {
        screens = Screens.Current;
        screens.Add(this);
        AskForLayout();
    }

    protected override void OnDestroyed() => screens?.Remove(this);

    private protected override void LayOutFromTop()
    {
        Screens window = screens ?? Screens.Current;
        float scale = ScaleFor(window.WindowSize / Screens.DesignSize) / window.Scale;
        LocalScale = new Vector2(scale);
        Resize(window.Size / scale);
    }

    private float ScaleFor(Vector2 ratio) => MatchMode switch
    {
        ScreenMatchMode.MatchWidthOrHeight => MathF.Sqrt(ratio.X * ratio.Y),
        ScreenMatchMode.Shrink => Math.Max(ratio.X, ratio.Y),
        _ => Math.Min(ratio.X, ratio.Y),
    };
}
