namespace Game.UI;

/// <summary>The strip near the upper edge on which a passing notice stands.</summary>
internal sealed class UIToast : Plate
{
    /// <param name="text">What it says.</param>
    /// <param name="hasMark">Leaves room for the mark that some pictures have at their left end.</param>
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
