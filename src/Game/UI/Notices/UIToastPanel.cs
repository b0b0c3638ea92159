namespace Game.UI;

/// <summary>A short notice that nobody has to close: it goes after a second.</summary>
public sealed class UIToastPanel : Panel
{
    private const float Seconds = 1;

    private string description = "";

    public UIToastPanel()
    {
        TouchMode = TouchMode.Transparent;
        OverrideBack = true;
        Content = new Plate(Kit.Toast)
        {
            Anchor = Anchor.Top,
            Margin = new Edges(0, 130, 0, 0),
            MinWidth = 360,
            Height = 72,
            Components = [new UITweenFadeMove { Offset = new(0, 60) }],
            Children = [new Label { Text = () => description, Style = TextStyle.Label, Margin = new Edges(44, 0, 44, 4) }],
        };
    }

    public void SetText(string notice) => description = notice;

    public override void Show()
    {
        base.Show();

        // The player goes on meanwhile: what lies behind takes the touches.
        TouchMode = TouchMode.Transparent;
        TimeOut(Seconds);
    }
}
