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

    /// <summary>The key of a localised text.</summary>
    public string? Key
    {
        init => title.Key = value;
    }

    /// <summary>A text that is shown as it is.</summary>
    public Func<Phrase>? Text
    {
        set => title.Text = value;
    }
}
