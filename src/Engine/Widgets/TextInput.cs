using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// A line that players write. It takes the keyboard while it is written, so that letters do not steer the game, and
/// what is written shows as it stands, never as marks for colours.
/// </summary>
public class TextInput : Widget, IPointerListener
{
    private const float BlinkTime = 0.5f;

    private readonly TextLayout layout = new(TextStyle.Body) { IsPlain = true, Align = new(0, 0.5f) };
    private readonly StringBuilder text = new();
    private float blink;

    public string Value
    {
        get => text.ToString();
        set
        {
            text.Clear();
            foreach (Rune letter in value.EnumerateRunes())
            {
                if (Accepts(letter))
                    text.Append(letter);
            }

            Cursor = text.Length;
            Changed?.Invoke(Value);
        }
    }

    /// <summary>How many letters it takes.</summary>
    public int MaxLength { get; init; } = 24;

    public TextStyle Style
    {
        get => layout.Style;
        set => layout.Style = value;
    }

    /// <summary>Shown in place of an empty line.</summary>
    public Func<Phrase>? Hint { get; init; }

    public Color HintColor { get; init; } = Color.Hex("8189A3");

    /// <summary>Says which letters may be written; control characters never may.</summary>
    public Func<Rune, bool>? Allows { get; init; }

    /// <summary>Told at every letter.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Told when the player has pressed Enter or gone elsewhere.</summary>
    public Action<string>? Finished { get; set; }

    public bool IsTyping => Screens.Current.Typing == this;

    /// <summary>Before which letter the next one comes.</summary>
    public int Cursor { get; private set; }

    public void BeginTyping()
    {
        Cursor = text.Length;
        blink = 0;
        Screens.Current.TypeInto(this);
    }

    void IPointerListener.OnPointerClick(Press press) => BeginTyping();

    internal void Type(InputEvent one)
    {
        blink = 0;
        if (one.Kind == InputKind.Text)
        {
            if (Rune.TryCreate(one.Code, out Rune letter) && Accepts(letter))
                Insert(letter);
            return;
        }

        switch ((Key)one.Code)
        {
            case Key.Left:
                Cursor -= LengthBefore();
                break;
            case Key.Right:
                Cursor += LengthAfter();
                break;
            case Key.Home:
                Cursor = 0;
                break;
            case Key.End:
                Cursor = text.Length;
                break;
            case Key.Backspace when Cursor > 0:
                int before = LengthBefore();
                Cursor -= before;
                Remove(before);
                break;
            case Key.Delete when Cursor < text.Length:
                Remove(LengthAfter());
                break;
            case Key.Enter or Key.Escape or Key.Tab:
                Screens.Current.TypeInto(null);
                break;
        }
    }

    internal void EndTyping()
    {
        OnFinished();
        Finished?.Invoke(Value);
    }

    protected virtual void OnFinished()
    {
    }

    protected virtual bool Accepts(Rune letter) =>
        !Rune.IsControl(letter) && CountLetters() < MaxLength && (Allows?.Invoke(letter) ?? true);

    protected override void OnDisabled()
    {
        if (IsTyping)
            Screens.Current.TypeInto(null);
    }

    protected override void OnUpdate(float delta) => blink = (blink + delta) % (2 * BlinkTime);

    protected override Vector2 MeasureContent(float width) => new(Math.Min(width, Style.Size * 12), Style.Size * Style.LineHeight);

    protected override void Draw(Batch batch)
    {
        Bounds area = LaidOutArea;
        Bounds inner = new(area.Min + new Vector2(Padding.Left, Padding.Bottom), area.Max - new Vector2(Padding.Right, Padding.Top));
        bool isEmpty = text.Length == 0;

        // What stands before the cursor is measured by itself.
        layout.Shrinks = false;
        layout.Set(Written(Cursor));
        float cursor = isEmpty ? 0 : layout.Size.X;
        float shift = Math.Min(inner.Size.X - 4 - cursor, 0);

        using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, inner.GrownBy(4));
        if (isEmpty && Hint != null && !IsTyping)
        {
            layout.Shrinks = true;
            layout.MaxWidth = inner.Size.X;
            layout.Set(Hint());
            batch.Text(layout, Matrix3x2.Identity, inner, HintColor);
            layout.MaxWidth = float.PositiveInfinity;
            return;
        }

        layout.Set(Written(text.Length));
        batch.Text(layout, Matrix3x2.CreateTranslation(shift, 0), inner, Color.White);
        if (IsTyping && blink < BlinkTime)
        {
            Vector2 middle = new(inner.Left + shift + cursor + 1, inner.Centre.Y);
            batch.Rectangle(Matrix3x2.Identity, Bounds.Around(middle, new Vector2(3, Style.Size * 1.1f)), Style.Color);
        }
    }

    private void Insert(Rune letter)
    {
        text.Insert(Cursor, letter.ToString());
        Cursor += letter.Utf16SequenceLength;
        Changed?.Invoke(Value);
    }

    private void Remove(int length)
    {
        text.Remove(Cursor, length);
        Changed?.Invoke(Value);
    }

    private Phrase Written(int end)
    {
        Phrase phrase = new(end, 0);
        for (int i = 0; i < end; i++)
            phrase.AppendFormatted(text[i]);
        return phrase;
    }

    private int CountLetters()
    {
        int count = text.Length;
        for (int i = 0; i < text.Length; i++)
            count -= char.IsLowSurrogate(text[i]) ? 1 : 0;
        return count;
    }

    private int LengthBefore() => Cursor == 0 ? 0 : Cursor > 1 && char.IsLowSurrogate(text[Cursor - 1]) ? 2 : 1;

    private int LengthAfter() => Cursor == text.Length ? 0 : char.IsHighSurrogate(text[Cursor]) ? 2 : 1;
}

/// <summary>A line for a whole number between two limits.</summary>
public class NumberInput : TextInput
{
    public int From { get; init; }
    public int To { get; init; } = int.MaxValue;

    /// <summary>What is written, within the limits.</summary>
    public int Number
    {
        get => (int)Math.Clamp(long.TryParse(Value, out long number) ? number : From, From, To);
        set => Value = Math.Clamp(value, From, To).ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    protected override bool Accepts(Rune letter) =>
        base.Accepts(letter) && (Rune.IsDigit(letter) && letter.IsAscii || From < 0 && letter.Value == '-');

    protected override void OnFinished() => Number = Number;
}
