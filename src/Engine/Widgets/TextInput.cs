using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// A single-line text field. While it is edited it takes the keyboard, so keys do not steer the game. Its text is never parsed for
/// colour marks.
/// </summary>
public class TextInput : Widget, IPointerListener
{
    private const float BlinkTime = 0.5f;

    private readonly TextLayout layout = new(TextStyle.Body) { IsPlain = true, Align = new(0, 0.5f) };
    private readonly TextLayout hint = new(TextStyle.Body) { Shrinks = true, Align = new(0, 0.5f) };
    private readonly List<Rune> letters = [];
    private float blink;

    public string Value
    {
        get => string.Concat(letters);
        set
        {
            letters.Clear();
            foreach (Rune letter in value.EnumerateRunes())
            {
                if (Accepts(letter))
                    letters.Add(letter);
            }

            Cursor = letters.Count;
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

    /// <summary>Called after every edit.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Called when the player presses Enter or leaves the field.</summary>
    public Action<string>? Finished { get; set; }

    public bool IsTyping => Screens.Current.Typing == this;

    /// <summary>The index of the character after the cursor.</summary>
    public int Cursor { get; private set; }

    public void BeginTyping()
    {
        blink = 0;
        Screens.Current.TypeInto(this);
    }

    void IPointerListener.OnPointerClick(Press press)
    {
        if (IsGrey)
            return;

        Cursor = layout.LetterAt(FromScreen(press.At).X - InnerArea.Left - Shift);
        BeginTyping();
    }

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
                Cursor = Math.Max(Cursor - 1, 0);
                break;
            case Key.Right:
                Cursor = Math.Min(Cursor + 1, letters.Count);
                break;
            case Key.Home:
                Cursor = 0;
                break;
            case Key.End:
                Cursor = letters.Count;
                break;
            case Key.Backspace when Cursor > 0:
                Remove(--Cursor);
                break;
            case Key.Delete when Cursor < letters.Count:
                Remove(Cursor);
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
        !Rune.IsControl(letter) && letters.Count < MaxLength && (Allows?.Invoke(letter) ?? true);

    protected override void OnDisabled()
    {
        if (IsTyping)
            Screens.Current.TypeInto(null);
    }

    protected override void OnRefresh() => IsGrey = IsEnabled?.Invoke() == false;

    protected override void OnUpdate(float delta) => blink = (blink + delta) % (2 * BlinkTime);

    protected override Vector2 MeasureContent(float width) => new(Math.Min(width, Style.Size * 12), Style.Size * Style.LineHeight);

    protected override void Draw(Batch batch)
    {
        Bounds inner = InnerArea;
        if (letters.Count == 0 && Hint != null && !IsTyping)
        {
            hint.MaxWidth = inner.Size.X;
            hint.Set(Hint());
            batch.Text(hint, Matrix3x2.Identity, inner, HintColor);
            return;
        }

        using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, inner.GrownBy(4));
        float shift = Shift;
        batch.Text(layout, Matrix3x2.CreateTranslation(shift, 0), inner, Color.White);
        if (IsTyping && blink < BlinkTime)
        {
            Vector2 middle = new(inner.Left + shift + layout.XOf(Cursor) + 1, inner.Centre.Y);
            batch.Rectangle(Matrix3x2.Identity, Bounds.Around(middle, new Vector2(3, Style.Size * 1.1f)), Style.Color);
        }
    }

    /// <summary>Moves long texts to the left, so that the cursor is visible.</summary>
    private float Shift => Math.Min(InnerArea.Size.X - 4 - layout.XOf(Cursor), 0);

    private void Insert(Rune letter)
    {
        letters.Insert(Cursor++, letter);
        OnChanged();
    }

    private void Remove(int index)
    {
        letters.RemoveAt(index);
        OnChanged();
    }

    private void OnChanged()
    {
        string value = Value;
        layout.Set(value);
        Changed?.Invoke(value);
    }
}
