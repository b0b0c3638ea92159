/*
 * Turns the direction, jump and drop that a pilot wants into keys, mouse or touch input. Hold
 * passes the wishes on, and Put compares them with the fingers already down, so that only changes
 * are reported as pointer events.
 */
using System.Numerics;
using Game.Battle;
using Game.Modes;

namespace Play;

/// <summary>Holds what the tutorial's pilot wants, on one kind of device.</summary>
public sealed class Controls(EDevice device)
{
    /// <summary>
    /// Where each finger was last reported; a finger has an entry only while it is down.
    /// </summary>
    private readonly Dictionary<int, Vector2> fingers = [];

    public void Hold(TutorialPilot wanted, Hands hands)
    {
        if (device == EDevice.Keys)
            wanted.Hold(Host.Current.Input);
        else
            Point(wanted, hands);
    }

    private void Point(TutorialPilot wanted, Hands hands)
    {
        Vector2 pad = Host.Current.Window.Size * new Vector2(0.15f, 0.75f);
        // Left with a drop gives (-70, 84) from the pad's centre; no wish gives zero, which lifts
        // the finger.
        Vector2 drag = new Vector2(wanted.Direction, wanted.Drop ? 1.2f : 0) * 70;
        Put(finger: 0, drag != Vector2.Zero, pad, pad + drag);

        if (device == EDevice.Mouse)
            hands.Hold(Key.RightMouse, wanted.Jump);
        else if (GameUIPanel.Instance?.InputController.GetButton(0) is { } button && Screens.Current.ToWindow(button.ToScreen(button.Area.Centre)) is var at)
            Put(finger: 1, wanted.Jump, at, at);
    }

    /// <summary>A finger is put down anew for each direction.</summary>
    private void Put(int finger, bool isDown, Vector2 from, Vector2 to)
    {
        InputState input = Host.Current.Input;
        // Removing the entry lets TryAdd below succeed and press anew; for a finger that stays put
        // it fails, and nothing is sent.
        if (fingers.TryGetValue(finger, out Vector2 at) && (!isDown || at != to) && fingers.Remove(finger))
            input.Report(new InputEvent(InputKind.PointerUp, finger, at));

        if (isDown && fingers.TryAdd(finger, to))
        {
            input.Report(new InputEvent(InputKind.PointerDown, finger, from));
            input.Report(new InputEvent(InputKind.PointerMove, finger, to));
        }
    }
}
