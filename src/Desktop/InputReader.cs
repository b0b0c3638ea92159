using System.Numerics;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>Reports the events of keyboard, mouse and fingers since the last frame to the engine.</summary>
internal sealed class InputReader(InputState input)
{
    private static readonly (KeyboardKey Device, Key Key)[] Keys = [.. ListKeys()];
    private static readonly Dictionary<KeyboardKey, Key> Known = Keys.ToDictionary(key => key.Device, key => key.Key);

    private readonly Dictionary<int, Vector2> fingers = [];
    private Vector2 mouse = new(-1);

    public void Read(Vector2 pixelsPerPoint)
    {
        ReadKeys();

        if (Raylib.GetTouchPointCount() > 0 || fingers.Count > 0)
            ReadFingers(pixelsPerPoint);
        else
            ReadMouse(pixelsPerPoint);

        if (Raylib.IsMouseButtonPressed(MouseButton.Right))
            input.Press(Key.RightMouse);

        if (Raylib.IsMouseButtonReleased(MouseButton.Right))
            input.Release(Key.RightMouse);

        Vector2 wheel = Raylib.GetMouseWheelMoveV();

        if (wheel != Vector2.Zero)
            input.Report(new InputEvent(InputKind.Scroll, 0, wheel));
    }

    private void ReadKeys()
    {
        // A key that was released before this frame is only found in the queue.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            KeyboardKey device = (KeyboardKey)pressed;

            if (Raylib.IsKeyDown(device) || !Known.TryGetValue(device, out Key key))
                continue;

            input.Press(key);
            input.Release(key);
        }

        foreach ((KeyboardKey device, Key key) in Keys)
        {
            if (Raylib.IsKeyPressed(device) || Raylib.IsKeyPressedRepeat(device))
                input.Press(key);

            if (Raylib.IsKeyReleased(device))
                input.Release(key);
        }

        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            input.Report(new InputEvent(InputKind.Text, letter));
    }

    private void ReadMouse(Vector2 pixelsPerPoint)
    {
        Vector2 at = Raylib.GetMousePosition() * pixelsPerPoint;

        if (at != mouse)
            input.Report(new InputEvent(InputKind.PointerMove, 0, mouse = at));

        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
            input.Report(new InputEvent(InputKind.PointerDown, 0, at));

        if (Raylib.IsMouseButtonReleased(MouseButton.Left))
            input.Report(new InputEvent(InputKind.PointerUp, 0, at));
    }

    /// <summary>Devices number fingers arbitrarily. In the engine, the first finger has the number of the mouse.</summary>
    private void ReadFingers(Vector2 pixelsPerPoint)
    {
        HashSet<int> down = [];

        for (int i = 0; i < Raylib.GetTouchPointCount(); i++)
        {
            int finger = Raylib.GetTouchPointId(i);
            Vector2 at = Raylib.GetTouchPosition(i) * pixelsPerPoint;
            down.Add(finger);

            if (!fingers.TryGetValue(finger, out Vector2 before))
                input.Report(new InputEvent(InputKind.PointerDown, finger, at));
            else if (before != at)
                input.Report(new InputEvent(InputKind.PointerMove, finger, at));

            fingers[finger] = at;
        }

        foreach ((int finger, Vector2 at) in fingers.Where(finger => !down.Contains(finger.Key)).ToArray())
        {
            fingers.Remove(finger);
            input.Report(new InputEvent(InputKind.PointerUp, finger, at));
        }
    }

    private static IEnumerable<(KeyboardKey, Key)> ListKeys()
    {
        for (int i = 0; i < 26; i++)
            yield return (KeyboardKey.A + i, Key.A + i);

        for (int i = 0; i < 10; i++)
        {
            yield return (KeyboardKey.Zero + i, Key.Digit0 + i);
            yield return (KeyboardKey.Kp0 + i, Key.Digit0 + i);
        }

        for (int i = 0; i < 12; i++)
            yield return (KeyboardKey.F1 + i, Key.F1 + i);

        yield return (KeyboardKey.Left, Key.Left);
        yield return (KeyboardKey.Right, Key.Right);
        yield return (KeyboardKey.Up, Key.Up);
        yield return (KeyboardKey.Down, Key.Down);
        yield return (KeyboardKey.Space, Key.Space);
        yield return (KeyboardKey.Enter, Key.Enter);
        yield return (KeyboardKey.KpEnter, Key.Enter);
        yield return (KeyboardKey.Escape, Key.Escape);
        yield return (KeyboardKey.Tab, Key.Tab);
        yield return (KeyboardKey.Backspace, Key.Backspace);
        yield return (KeyboardKey.Delete, Key.Delete);
        yield return (KeyboardKey.Insert, Key.Insert);
        yield return (KeyboardKey.Home, Key.Home);
        yield return (KeyboardKey.End, Key.End);
        yield return (KeyboardKey.PageUp, Key.PageUp);
        yield return (KeyboardKey.PageDown, Key.PageDown);
        yield return (KeyboardKey.LeftShift, Key.Shift);
        yield return (KeyboardKey.RightShift, Key.Shift);
        yield return (KeyboardKey.LeftControl, Key.Control);
        yield return (KeyboardKey.RightControl, Key.Control);
        yield return (KeyboardKey.LeftAlt, Key.Alt);
        yield return (KeyboardKey.RightAlt, Key.Alt);
        yield return (KeyboardKey.Minus, Key.Minus);
        yield return (KeyboardKey.Equal, Key.Equal);
        yield return (KeyboardKey.Comma, Key.Comma);
        yield return (KeyboardKey.Period, Key.Period);
        yield return (KeyboardKey.Slash, Key.Slash);
        yield return (KeyboardKey.Grave, Key.Backquote);
    }
}
