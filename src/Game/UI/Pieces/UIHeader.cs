namespace Game.UI;

/// <summary>A ribbon with the title of a window or place.</summary>
public sealed class UIHeader : Plate
{
    // The ends of the ribbon stick out at the top, so its centre is below the picture's centre.
    private readonly Label title = new() { Style = TextStyle.Title, Margin = new Edges(84, 10, 84, 0) };

    public UIHeader() : base(Kit.Header)
    {
        MinWidth = 400;
        Height = 100;
        Add(title);
    }

    /// <summary>The key of a localised text.</summary>
    public string? Title
    {
        get => title.Key;
        set => title.Key = value;
    }

    /// <summary>A text that is shown as it is.</summary>
    public Func<Phrase>? TitleText
    {
        get => title.Text;
        set => title.Text = value;
    }

    /// <summary>Its letters become smaller where there is little room.</summary>
    public override bool CanShrink => true;

    public bool HasTitle => Title != null || TitleText != null;
}
