namespace Game.UI;

/// <summary>The strip near the upper edge that shows a toast.</summary>
internal sealed class UIToast : Plate
{
    /// <param name="text">The message.</param>
    /// <param name="hasMark">Whether to leave space for the symbol at the left end of some backgrounds.</param>
    public UIToast(Func<Phrase> text, bool hasMark)
    {
        Anchor = Anchor.Top;
        Margin = new Edges(0, 130, 0, 0);
        MinWidth = 360;
        Height = 72;
        Add(new UITweenFadeMove { Offset = new(0, 60) });
        Add(new Label { Text = text, Style = TextStyle.Label, Margin = new Edges(hasMark ? 84 : 44, 0, hasMark ? 36 : 44, 4) });
    }
}
