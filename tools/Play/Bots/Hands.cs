using System.Numerics;
using System.Text;
using Game.UI;

namespace Play;

/// <summary>A bot's only way to act: the keys and the pointer that a player has.</summary>
public sealed class Hands(Host host)
{
    /// <summary>
    /// The last visible button of that name that a finger could press right now. "Card/Button" names the button inside that card.
    /// </summary>
    public static Button? FindButton(string name) => FreeButtons().LastOrDefault(button => IsNamed(button, name));

    public static IEnumerable<Button> FreeButtons() => Screens.Current.Canvases.SelectMany(static canvas => canvas.FindAllBelow<Button>()).Where(IsFree);

    /// <summary>Nothing lies over it, except its own text field, and it accepts a press.</summary>
    public static bool IsFree(Button button) =>
        button is { IsSeen: true, IsUsable: true, TakesClicks: true } && Screens.Current.FindTouched(MiddleOf(button)) is { } touched
        && (touched == button || (button is UIKeyboardField && touched.Outer == button));

    /// <summary>In window pixels.</summary>
    public static Vector2 PlaceOf(Button button) => Screens.Current.ToWindow(MiddleOf(button));

    public bool IsHeld(Key key) => host.Input.IsHeld(key);

    public void Hold(Key key, bool isDown)
    {
        if (isDown != IsHeld(key))
            host.Input.Report(new InputEvent(isDown ? InputKind.KeyDown : InputKind.KeyUp, (int)key));
    }

    /// <param name="direction">-1 left, 1 right, 0 stands.</param>
    public void Run(int direction)
    {
        Hold(Key.A, direction < 0);
        Hold(Key.D, direction > 0);
    }

    public void LetGo() => host.Input.ReleaseAll();

    public void Tap(Key key)
    {
        host.Input.Press(key);
        host.Input.Release(key);
    }

    /// <returns>False if no such button can be pressed.</returns>
    public bool Tap(string buttonName)
    {
        Button? button = FindButton(buttonName);
        if (button != null)
            Tap(button);
        return button != null;
    }

    public void Tap(Button button) => TapAt(PlaceOf(button));

    /// <summary>Taps near the upper edge, beside any window.</summary>
    public void TapBeside() => TapAt(host.Window.Size * new Vector2(0.6f, 0.04f));

    /// <param name="pixel">In the window.</param>
    public void TapAt(Vector2 pixel)
    {
        Touch(pixel, isDown: true);
        Touch(pixel, isDown: false);
    }

    public void Touch(Vector2 pixel, bool isDown) => host.Input.Report(new InputEvent(isDown ? InputKind.PointerDown : InputKind.PointerUp, 0, pixel));

    /// <summary>Writes into the field that takes the keyboard.</summary>
    public void Type(string text)
    {
        foreach (Rune letter in text.EnumerateRunes())
            host.Input.Report(new InputEvent(InputKind.Text, letter.Value));
    }

    private static Vector2 MiddleOf(Button button) => button.ToScreen(button.Area.Centre);

    private static bool IsNamed(Widget button, string name)
    {
        if (name.Split('/') is not [var outer, var inner])
            return button.Name == name;

        Widget? holder = button.Outer;
        while (holder != null && holder.Name != outer)
            holder = holder.Outer;
        return button.Name == inner && holder != null;
    }
}
