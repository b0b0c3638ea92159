namespace Game.UI;

/// <summary>Keeps a widget clear of notches and rounded corners at the left and right, also after the window changes.</summary>
public sealed class SafeAreaHandler : Component
{
    public void Safe()
    {
        Edges covered = Screens.Current.Covered;
        Widget widget = Get<Widget>();
        widget.Anchor = Anchor.Fill;
        widget.Margin = new Edges(covered.Left, 0, covered.Right, 0);
    }

    protected override void OnEnabled()
    {
        Screens screens = Screens.Current;
        screens.Resized += Safe;
        Undo(() => screens.Resized -= Safe);
        Safe();
    }
}
