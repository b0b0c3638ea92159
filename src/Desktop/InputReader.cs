using System.Numerics;
using System.Text;
using Engine;
using SDL;

namespace Desktop;

/// <summary>Translates the events of keyboard, mouse and fingers for the engine, one by one.</summary>
internal sealed class InputReader(InputState input)
{
    private static readonly Dictionary<SDL_Scancode, Key> Keys = ListKeys().ToDictionary();

    /// <summary>The keys that are down, as some have a twin.</summary>
    private readonly Dictionary<SDL_Scancode, Key> down = [];

    /// <summary>Systems number fingers arbitrarily. In the engine, the first finger has the number of the mouse.</summary>
    private readonly Dictionary<(SDL_TouchID, SDL_FingerID), int> fingers = [];

    private SDL_MouseButtonFlags buttons;
    private SDL_MouseButtonFlags missed;

    /// <param name="one">An event of any kind.</param>
    /// <param name="pixelsPerPoint">The scale of the positions of the mouse.</param>
    /// <param name="size">The size of the window in pixels.</param>
    public void Read(in SDL_Event one, float pixelsPerPoint, Vector2 size)
    {
        switch (one.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Press(one.key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Release(one.key.scancode);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                foreach (Rune letter in (one.text.GetText() ?? "").EnumerateRunes())
                    input.Report(new InputEvent(InputKind.Text, letter.Value));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                input.Compose(one.edit.GetText() ?? "", Math.Max(one.edit.start, 0));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.Report(new InputEvent(InputKind.PointerMove, 0, new Vector2(one.motion.x, one.motion.y) * pixelsPerPoint));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Click(one.button, pixelsPerPoint);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Report(new InputEvent(InputKind.Scroll, 0, new Vector2(one.wheel.x, one.wheel.y)));
                break;
            case >= SDL_EventType.SDL_EVENT_FINGER_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(one.tfinger, size);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                buttons = 0;
                fingers.Clear();
                input.ReleaseAll();
                break;
        }
    }

    /// <summary>
    /// Finds buttons that were released while the window was minimised. Where SDL misses that, it reports only the release of
    /// their next click.
    /// </summary>
    /// <param name="reported">The buttons that SDL takes for pressed.</param>
    /// <param name="findPressed">Asks the system, which takes a while.</param>
    public void FindMissedReleases(SDL_MouseButtonFlags reported, Func<SDL_MouseButtonFlags> findPressed)
    {
        if ((reported & ~buttons & ~missed) != 0)
            missed = reported & ~buttons & ~findPressed();
    }

    private void Press(SDL_KeyboardEvent pressed)
    {
        if (!Keys.TryGetValue(pressed.scancode, out Key key))
            return;

        // Shortcuts go by what is written on the keys, everything else by their place.
        if ((pressed.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0 && pressed.key is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z)
            key = Key.A + (int)(pressed.key - SDL_Keycode.SDLK_A);

        down.TryAdd(pressed.scancode, key);
        input.Press(down[pressed.scancode]);
    }

    private void Release(SDL_Scancode released)
    {
        if (down.Remove(released, out Key key) && !down.ContainsValue(key))
            input.Release(key);
    }

    private void Click(SDL_MouseButtonEvent button, float pixelsPerPoint)
    {
        SDL_MouseButtonFlags flag = SDL3.SDL_BUTTON(button.Button);

        if (!button.down && (missed & flag) != 0)
            Click(button with { down = true }, pixelsPerPoint);

        buttons = button.down ? buttons | flag : buttons & ~flag;
        missed &= ~flag;

        switch (button.Button)
        {
            case SDLButton.SDL_BUTTON_LEFT:
                Vector2 at = new Vector2(button.x, button.y) * pixelsPerPoint;
                input.Report(new InputEvent(button.down ? InputKind.PointerDown : InputKind.PointerUp, 0, at));
                break;
            case SDLButton.SDL_BUTTON_RIGHT when button.down:
                input.Press(Key.RightMouse);
                break;
            case SDLButton.SDL_BUTTON_RIGHT:
                input.Release(Key.RightMouse);
                break;
        }
    }

    private void Touch(SDL_TouchFingerEvent finger, Vector2 size)
    {
        (SDL_TouchID, SDL_FingerID) id = (finger.touchID, finger.fingerID);

        if (!fingers.TryGetValue(id, out int number))
        {
            while (fingers.ContainsValue(number))
                number++;

            fingers.Add(id, number);
        }

        InputKind kind = finger.type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => InputKind.PointerDown,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => InputKind.PointerMove,
            SDL_EventType.SDL_EVENT_FINGER_UP => InputKind.PointerUp,
            _ => InputKind.Cancel,
        };
        input.Report(new InputEvent(kind, number, new Vector2(finger.x, finger.y) * size));

        if (kind is InputKind.PointerUp or InputKind.Cancel)
            fingers.Remove(id);
    }

    private static IEnumerable<KeyValuePair<SDL_Scancode, Key>> ListKeys()
    {
        for (int i = 0; i < 26; i++)
            yield return new(SDL_Scancode.SDL_SCANCODE_A + i, Key.A + i);

        // The keyboard's order ends with 0.
        for (int i = 0; i < 10; i++)
        {
            yield return new(SDL_Scancode.SDL_SCANCODE_1 + i, Key.Digit0 + (i + 1) % 10);
            yield return new(SDL_Scancode.SDL_SCANCODE_KP_1 + i, Key.Digit0 + (i + 1) % 10);
        }

        for (int i = 0; i < 12; i++)
            yield return new(SDL_Scancode.SDL_SCANCODE_F1 + i, Key.F1 + i);

        yield return new(SDL_Scancode.SDL_SCANCODE_LEFT, Key.Left);
        yield return new(SDL_Scancode.SDL_SCANCODE_RIGHT, Key.Right);
        yield return new(SDL_Scancode.SDL_SCANCODE_UP, Key.Up);
        yield return new(SDL_Scancode.SDL_SCANCODE_DOWN, Key.Down);
        yield return new(SDL_Scancode.SDL_SCANCODE_SPACE, Key.Space);
        yield return new(SDL_Scancode.SDL_SCANCODE_RETURN, Key.Enter);
        yield return new(SDL_Scancode.SDL_SCANCODE_KP_ENTER, Key.Enter);
        yield return new(SDL_Scancode.SDL_SCANCODE_ESCAPE, Key.Escape);
        yield return new(SDL_Scancode.SDL_SCANCODE_TAB, Key.Tab);
        yield return new(SDL_Scancode.SDL_SCANCODE_BACKSPACE, Key.Backspace);
        yield return new(SDL_Scancode.SDL_SCANCODE_DELETE, Key.Delete);
        yield return new(SDL_Scancode.SDL_SCANCODE_INSERT, Key.Insert);
        yield return new(SDL_Scancode.SDL_SCANCODE_HOME, Key.Home);
        yield return new(SDL_Scancode.SDL_SCANCODE_END, Key.End);
        yield return new(SDL_Scancode.SDL_SCANCODE_PAGEUP, Key.PageUp);
        yield return new(SDL_Scancode.SDL_SCANCODE_PAGEDOWN, Key.PageDown);
        yield return new(SDL_Scancode.SDL_SCANCODE_LSHIFT, Key.Shift);
        yield return new(SDL_Scancode.SDL_SCANCODE_RSHIFT, Key.Shift);
        yield return new(SDL_Scancode.SDL_SCANCODE_LCTRL, Key.Control);
        yield return new(SDL_Scancode.SDL_SCANCODE_RCTRL, Key.Control);
        yield return new(SDL_Scancode.SDL_SCANCODE_LALT, Key.Alt);
        yield return new(SDL_Scancode.SDL_SCANCODE_RALT, Key.Alt);
        yield return new(SDL_Scancode.SDL_SCANCODE_MINUS, Key.Minus);
        yield return new(SDL_Scancode.SDL_SCANCODE_EQUALS, Key.Equal);
        yield return new(SDL_Scancode.SDL_SCANCODE_COMMA, Key.Comma);
        yield return new(SDL_Scancode.SDL_SCANCODE_PERIOD, Key.Period);
        yield return new(SDL_Scancode.SDL_SCANCODE_SLASH, Key.Slash);
        yield return new(SDL_Scancode.SDL_SCANCODE_GRAVE, Key.Backquote);

        // Shortcuts such as Cmd+C are written with Ctrl elsewhere.
        if (OperatingSystem.IsMacOS())
        {
            yield return new(SDL_Scancode.SDL_SCANCODE_LGUI, Key.Control);
            yield return new(SDL_Scancode.SDL_SCANCODE_RGUI, Key.Control);
        }
    }
}
