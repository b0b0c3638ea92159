namespace Game.UI;

/// <summary>The ribbon with ears that names a window or a place.</summary>
public sealed class UIHeader : Plate
{
    // The ears stand over the ribbon, so its middle lies lower than the picture's.
    private readonly Label title = new() { Style = TextStyle.Title, Margin = new Edges(84, 10, 84, 0) };

    public UIHeader() : base(Kit.Header)
    {
        MinWidth = 400;
        Height = 100;
        Add(title);
    }

    /// <summary>Looked up in the texts.</summary>
    public string? Title
    {
        get => title.Key;
        set => title.Key = value;
    }

    /// <summary>Shown as it stands.</summary>
    public Func<Phrase>? TitleText
    {
        get => title.Text;
        set => title.Text = value;
    }

    public bool HasTitle => Title != null || TitleText != null;
}
