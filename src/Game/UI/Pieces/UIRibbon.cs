namespace Game.UI;

/// <summary>The large headline of a full-screen announcement, on a ribbon.</summary>
public sealed class UIRibbon : Plate
{
    private readonly Label title = new() { Style = TextStyle.Huge with { Size = 60 }, Margin = new Edges(110, 0, 110, 14) };

    public UIRibbon() : base("ui-kit-4/ribbon")
    {
        MinWidth = 560;
        Height = 118;
        Add(title);
    }

    /// <summary>Looked up in the texts.</summary>
    public string? Key
    {
        init => title.Key = value;
    }

    /// <summary>Shown as it stands.</summary>
    public Func<Phrase>? Text
    {
        set => title.Text = value;
    }
}
