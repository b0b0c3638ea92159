using System.Text;

namespace Engine;

/// <summary>What keys and pointers do.</summary>
public partial class TextInput
{
    internal void Type(InputEvent one)
    {
        blink = 0;
        if (one.Kind == InputKind.Text)
        {
            if (Rune.TryCreate(one.Code, out Rune letter))
                Insert(letter.ToString());
            return;
        }

        // While an input method composes, the keys are its own.
        if (Host.Current.Input.Composition != "")
            return;

        // Control and Alt together type letters on many keyboards.
        Key key = (Key)one.Code;
        bool isShortcut = (one.Modifiers & (Modifiers.Control | Modifiers.Alt)) == Modifiers.Control;
        if (!isShortcut || !UseClipboard(key))
            Press(key, one.Modifiers.HasFlag(Modifiers.Shift));
    }

    internal void EndTyping()
    {
        // The input method gives up what it is composing, such as the last word of a Vietnamese name.
        Insert(Host.Current.Input.Composition);
        text.MoveTo(text.Cursor, selects: false);
        ShowText();
        Finished?.Invoke(Value);
    }

    void IPointerListener.OnPointerDown(Press press)
    {
        if (!IsGrey)
            text.MoveTo(LetterAt(press), selects: IsTyping && press.Modifiers.HasFlag(Modifiers.Shift));
    }

    void IPointerListener.OnPointerClick(Press press)
    {
        if (!IsGrey)
            BeginTyping();
    }

    bool IDragListener.OnDragBegin(Press press)
    {
        if (IsGrey || MathF.Abs(press.Offset.X) < MathF.Abs(press.Offset.Y))
            return false;

        BeginTyping();
        return true;
    }

    void IDragListener.OnDrag(Press press) => text.MoveTo(LetterAt(press), selects: true);

    void IDragListener.OnDragEnd(Press press)
    {
    }

    private int LetterAt(Press press)
    {
        KeepCursorInSight();
        return layout.LetterAt(FromScreen(press.At).X - InnerArea.Left + scroll);
    }

    private void Press(Key key, bool selects)
    {
        switch (key)
        {
            case Key.Left:
                text.MoveTo(text.HasSelection && !selects ? text.Start : text.Cursor - 1, selects);
                break;
            case Key.Right:
                text.MoveTo(text.HasSelection && !selects ? text.End : text.Cursor + 1, selects);
                break;
            case Key.Home:
                text.MoveTo(0, selects);
                break;
            case Key.End:
                text.MoveTo(text.Length, selects);
                break;
            case Key.Backspace or Key.Delete:
                if (!text.HasSelection)
                    text.MoveTo(text.Cursor + (key == Key.Delete ? 1 : -1), selects: true);

                Erase();
                break;
            case Key.Escape:
                Screens.Current.TypeInto(null);
                break;
            case Key.Enter:
                Screens.Current.TypeInto(null);
                Screens.Current.Submit();
                break;
            case Key.Tab:
                Screens.Current.TypeInto(null);
                Screens.Current.MoveFocusFrom(FindAbove<Button>(), selects ? -1 : 1);
                break;
        }
    }

    /// <summary>Returns whether the key is one of the clipboard's.</summary>
    private bool UseClipboard(Key key)
    {
        WindowState window = Host.Current.Window;
        switch (key)
        {
            case Key.A:
                text.MoveTo(0, selects: false);
                text.MoveTo(text.Length, selects: true);
                return true;
            case Key.C or Key.X:
                if (text.HasSelection)
                    window.Clipboard = text.Selected;
                if (key == Key.X)
                    Erase();
                return true;
            case Key.V:
                Insert(window.Clipboard.ReplaceLineEndings(" "));
                return true;
            default:
                return false;
        }
    }

    private void Erase()
    {
        if (!text.HasSelection)
            return;

        text.Insert([]);
        OnChanged();
    }

    private void Insert(string added)
    {
        Rune refused = added.EnumerateRunes().FirstOrDefault(letter => !Accepts(letter));
        if (refused != default)
            OnRefused(refused);

        Rune[] letters = Allowed(added, MaxLength - text.Length + text.End - text.Start);
        if (letters.Length == 0)
            return;

        text.Insert(letters);
        OnChanged();
    }
}
