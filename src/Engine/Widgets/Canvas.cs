namespace Engine;

/// <summary>
/// A sheet of widgets as large as the window, whatever its shape. Sheets of a higher order lie in front.
/// </summary>
public sealed class Canvas : Widget
{
    private Screens? screens;

    public Canvas(int order = 0)
    {
        Order = order;
        Anchor = Anchor.Fill;
    }

    public int Order { get; }

    protected override void OnCreated()
    {
        screens = Screens.Current;
        screens.Add(this);
        AskForLayout();
    }

    protected override void OnDestroyed() => screens?.Remove(this);

    private protected override void LayOutFromTop() => Resize((screens ?? Screens.Current).Size);
}
