using System.Numerics;

namespace Engine;

/// <summary>
/// A text. It becomes smaller if it does not fit, so that it stays inside its button in every language. With
/// <see cref="Wraps"/>, it uses several lines first.
/// </summary>
public class Label : Widget
{
    /// <summary>A line is only wrapped if it would have to become smaller than this, and the text is larger that way.</summary>
    private const float SmallestLine = 0.72f;

    private readonly TextLayout layout = new();
    private float lineWidth;
    private bool hasRead;
    private bool isMeasuring;

    /// <summary>The key of a localised text.</summary>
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

    /// <summary>Multiplied with the colour of the style.</summary>
    public Color Tint { get; set; } = Color.White;

    public Func<Color>? TintOf { get; init; }

    /// <summary>Whether to wrap lines that are too long.</summary>
    public bool Wraps { get; init; }

    /// <summary>Whether to ignore colour tags, for texts written by other players.</summary>
    public bool IsPlain
    {
        get => layout.IsPlain;
        init => layout.IsPlain = value;
    }

    /// <summary>The alignment of the text in its rectangle: 0 is left and bottom, 0.5 centred, 1 right and top.</summary>
    public Vector2 TextAlign
    {
        get => layout.Align;
        set => layout.Align = value;
    }

    public override bool CanShrink => true;

    /// <summary>The current text, including colour tags.</summary>
    public string ShownText => layout.Text.ToString();

    /// <summary>The actual size of the letters after shrinking.</summary>
    public float LetterSize => Style.Size * layout.Scale;

    /// <summary>The rectangle of the letters relative to the widget's pivot, as last drawn.</summary>
    public Bounds TextArea
    {
        get
        {
            Vector2 corner = InnerArea.Min + (InnerArea.Size - layout.Size) * TextAlign;
            return new Bounds(corner, corner + layout.Size);
        }
    }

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
