namespace Game.UI;

/// <summary>Darkens the screen behind a pop-up and blocks its touches, from the first frame on. A touch may close the pop-up.</summary>
public sealed class Veil : Overlay, IPointerListener
{
    /// <summary>A double click on the button that opened the pop-up must not close it again, nor may one that skipped a show before it.</summary>
    private const double DoubleClickSeconds = 0.5;

    /// <summary>Only the colour fades in, because touches pass through a widget that cannot be seen yet.</summary>
    private readonly Fill shade;

    private double shownAt;

    public Veil(float? opacity = null)
    {
        shade = new Fill(opacity is { } alpha ? Kit.Veil.WithAlpha(alpha) : Kit.Veil) { Components = [new UITweenFadeMove()] };
        Add(shade);
    }

    public Color Top { set => shade.Top = value; }

    public Color Bottom { set => shade.Bottom = value; }

    public bool Closes { get; set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        shownAt = RealTime.Now;
    }

    void IPointerListener.OnPointerClick(Press press)
    {
        if (Closes && RealTime.Now - shownAt > DoubleClickSeconds)
            FindAbove<Panel>()?.Close();
    }
}
