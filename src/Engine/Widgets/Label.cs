using System.Numerics;

namespace Engine;

/// <summary>
/// A text. What does not fit becomes smaller, so that no language runs out of its button; with wrapping, it goes on in
/// the next line first.
/// </summary>
public class Label : Widget
{
    /// <summary>How much smaller a line may become before it is broken in two, if it stays larger that way.</summary>
    private const float SmallestLine = 0.72f;

    private readonly TextLayout layout = new();
    private float lineWidth;
    private bool hasRead;
    private bool isMeasuring;

    /// <summary>Looked up in the texts of the player's language.</summary>
    public string? Key { get; set; }

    /// <summary>Read every frame and shown without translation; for a fixed text, use <see cref="Key"/>.</summary>
    public Func<Phrase>? Text { get; set; }

    public TextStyle Style
    {
        get => layout.Style;
        set
        {
            layout.Style = value;
            AskForLayout();
        }
    }

    /// <summary>Multiplies the style's colour.</summary>
    public Color Tint { get; set; } = Color.White;

    public Func<Color>? TintOf { get; init; }

    /// <summary>Begins a new line where one would grow too wide.</summary>
    public bool Wraps { get; init; }

    /// <summary>For what other players have written: it is never parsed for colour marks.</summary>
    public bool IsPlain
    {
        get => layout.IsPlain;
        init => layout.IsPlain = value;
    }

    /// <summary>Where the text stands in its rectangle: 0 left and bottom, 0.5 middle, 1 right and top.</summary>
    public Vector2 TextAlign
    {
        get => layout.Align;
        set => layout.Align = value;
    }

    public override bool CanShrink => true;

    /// <summary>What is shown right now, marks for colours included.</summary>
    public string ShownText => layout.Text.ToString();

    /// <summary>How large the letters were drawn in the end.</summary>
    public float LetterSize => Style.Size * layout.Scale;

    protected TextLayout Layout => layout;

    protected override void OnRefresh()
    {
        if (TintOf != null)
            Tint = TintOf();

        ReadText();
    }

    protected override Vector2 MeasureContent(float width)
    {
        if (!hasRead)
        {
            isMeasuring = true;
            Refresh();
            isMeasuring = false;
        }

        layout.Shrinks = false;
        layout.Wraps = Wraps;
        layout.MaxWidth = width;
        layout.MaxHeight = float.PositiveInfinity;
        lineWidth = layout.Size.X;
        return new Vector2(MathF.Ceiling(layout.Size.X), MathF.Ceiling(layout.Size.Y));
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        float line = area.Size.X / Math.Max(lineWidth, 1);
        layout.Wraps = Wraps || line < SmallestLine && area.Size.Y > 2 * line * Style.Size * Style.LineHeight;
        layout.Shrinks = true;
        layout.MaxWidth = area.Size.X - Padding.Width;
        layout.MaxHeight = area.Size.Y - Padding.Height + 1;
        batch.Text(layout, Matrix3x2.Identity, InnerArea, Tint);
    }

    private void ReadText()
    {
        hasRead = true;
        ReadOnlySpan<char> letters = Text != null ? Text().Letters : Key != null ? Screens.Current.Translate(Key) : default;
        if (letters.SequenceEqual(layout.Text))
            return;

        layout.Set(letters);
        if (!isMeasuring)
            AskForLayout();
    }
}
