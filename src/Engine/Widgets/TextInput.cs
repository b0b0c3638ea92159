using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// A single-line text field. While it is edited it takes the keyboard, so keys do not steer the game. Its text is never parsed for
/// colour marks.
/// </summary>
public partial class TextInput : Widget, IDragListener
{
    private const float BlinkTime = 0.5f;
    private const float CaretWidth = 3;

    private static readonly Color Marked = Color.Hex("5B7BE8").WithAlpha(0.6f);

    private readonly TextLayout layout = new(TextStyle.Body) { IsPlain = true, Align = new(0, 0.5f) };
    private readonly TextLayout hint = new(TextStyle.Body) { Shrinks = true, Align = new(0, 0.5f) };
    private readonly EditedText text = new();
    private string composition = "";
    private float blink;
    private float scroll;
    private bool isReporting;

    public string Value
    {
        get => text.ToString();
        set
        {
            text.Set(Allowed(value, MaxLength));

            // A correction while the player types leaves the cursor where it is.
            if (!isReporting)
                text.MoveTo(text.Length, selects: false);

            OnChanged();
        }
    }

    /// <summary>The maximum number of characters.</summary>
    public int MaxLength { get; init; } = 24;

    public TextStyle Style
    {
        get => layout.Style;
        set => layout.Style = hint.Style = value;
    }

    /// <summary>Shown while the text is empty.</summary>
    public Func<Phrase>? Hint { get; init; }

    public Color HintColor { get; init; } = Color.Hex("8189A3");

    /// <summary>Whether a character is allowed. Control characters never are.</summary>
    public Func<Rune, bool>? Allows { get; init; }

    /// <summary>Read every frame; null means always enabled.</summary>
    public new Func<bool>? IsEnabled { get; init; }

    /// <summary>Called after every edit. It may correct <see cref="Value"/>, which does not call it again.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Called when the player presses Enter or leaves the field.</summary>
    public Action<string>? Finished { get; set; }

    public bool IsTyping => Screens.Current.Typing == this;

    /// <summary>The index of the character after the cursor.</summary>
    public int Cursor => text.Cursor;

    /// <summary>The cursor's line, where input methods show their suggestions.</summary>
    public Bounds CaretArea
    {
        get
        {
            Vector2 middle = new(LeftOf(text.Start + Caret) + CaretWidth / 2, InnerArea.Centre.Y);
            return Bounds.Around(middle, new Vector2(CaretWidth, Style.Size * 1.1f));
        }
    }

    /// <summary>Whether it can take the keys. It gives them up when it is disabled or hidden.</summary>
    internal bool CanType
    {
        get
        {
            for (Widget? widget = this; widget != null; widget = widget.Outer)
            {
                if (!widget.IsVisible)
                    return false;
            }

            return !IsGrey;
        }
    }

    /// <summary>The place of the cursor behind the start of the selection.</summary>
    private int Caret => composition == "" ? text.Cursor - text.Start : Host.Current.Input.CompositionCursor;

    public void BeginTyping()
    {
        blink = 0;
        Screens.Current.TypeInto(this);
    }

    protected virtual bool Accepts(Rune letter) => !Rune.IsControl(letter) && (Allows?.Invoke(letter) ?? true);

    /// <summary>Called when the player enters a letter that is not accepted; once for all that are pasted together.</summary>
    protected virtual void OnRefused(Rune letter)
    {
    }

    protected override void OnDisabled()
    {
        if (IsTyping)
            Screens.Current.TypeInto(null);
    }

    protected override void OnRefresh()
    {
        IsGrey = IsEnabled?.Invoke() == false;
        if (composition != (IsTyping ? Host.Current.Input.Composition : ""))
            ShowText();
    }

    protected override void OnUpdate(float delta) => blink = (blink + delta) % (2 * BlinkTime);

    protected override Vector2 MeasureContent(float width) => new(Math.Min(width, Style.Size * 12), Style.Size * Style.LineHeight);

    protected override void Draw(Batch batch)
    {
        Bounds inner = InnerArea;
        if (text.Length == 0 && Hint != null && !IsTyping)
        {
            hint.MaxWidth = inner.Size.X;
            hint.Set(Hint());
            batch.Text(hint, Matrix3x2.Identity, inner, HintColor);
            return;
        }

        KeepCursorInSight();
        using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, inner.GrownBy(4));
        Bounds caret = CaretArea;
        if (IsTyping && composition == "" && text.HasSelection)
            batch.Rectangle(Matrix3x2.Identity, new Bounds(new Vector2(LeftOf(text.Start), caret.Bottom), new Vector2(LeftOf(text.End), caret.Top)), Marked);

        batch.Text(layout, Matrix3x2.CreateTranslation(-scroll, 0), inner, Color.White);
        if (composition != "")
            batch.Rectangle(
                Matrix3x2.Identity,
                new Bounds(new Vector2(LeftOf(text.Start), caret.Bottom), new Vector2(LeftOf(text.Start + composition.EnumerateRunes().Count()), caret.Bottom + 2)),
                Style.Color);

        if (IsTyping && blink < BlinkTime)
            batch.Rectangle(Matrix3x2.Identity, caret, Style.Color);
    }

    private float LeftOf(int letter) => InnerArea.Left - scroll + layout.XOf(letter);

    /// <summary>Moves a long text only as far as necessary, so that it stays still under the pointer.</summary>
    private void KeepCursorInSight()
    {
        float room = Math.Max(InnerArea.Size.X - 4, 0);
        float caret = IsTyping ? layout.XOf(text.Start + Caret) : 0;
        scroll = Math.Clamp(scroll, Math.Max(caret - room, 0), Math.Min(caret, Math.Max(layout.Size.X - room, 0)));
    }

    private Rune[] Allowed(string letters, int most) => [.. letters.EnumerateRunes().Where(Accepts).Take(most)];

    private void ShowText()
    {
        composition = IsTyping ? Host.Current.Input.Composition : "";
        layout.Set(composition == "" ? Value : text.With(composition));
    }

    private void OnChanged()
    {
        ShowText();
        if (isReporting)
            return;

        isReporting = true;
        try
        {
            Changed?.Invoke(Value);
        }
        finally
        {
            isReporting = false;
        }
    }
}
