namespace Game.Modes;

/// <summary>Shared by the key caps and the hand: the last used input device, and the timing of the gesture animation.</summary>
public sealed class TutorialHint
{
    private const double Period = 1.6;

    private double start;

    public EGesture Gesture { get; private set; }

    /// <summary>Keys come first; a click or a touch changes that until the next key.</summary>
    public bool IsByPointer { get; private set; }

    /// <summary>Whether the imagined finger is down.</summary>
    public bool IsDown => Gesture switch
    {
        EGesture.Tap => Phase % (Period / 2) is > 0.3 and < 0.5,
        EGesture.Twice => Phase is (> 0.3 and < 0.6) or (> 0.75 and < 1.05),
        EGesture.Sideways => Phase is (> 0.15 and < 0.85) or > 1.05,
        _ => Phase is > 0.3 and < 1.3,
    };

    /// <summary>For a sideways gesture: 1 while it goes right, -1 while it goes left.</summary>
    public int Side => Phase < 0.95 ? 1 : -1;

    private double Phase => (RealTime.Now - start) % Period;

    public void Begin(EGesture gesture) => (Gesture, start) = (gesture, RealTime.Now);

    /// <summary>Call once a frame.</summary>
    public void WatchDevice()
    {
        IReadOnlyList<InputEvent> events = Host.Current.Input.Events;
        for (int i = 0; i < events.Count; i++)
        {
            if (events[i].Kind is InputKind.PointerDown or InputKind.KeyDown)
                IsByPointer = events[i] is { Kind: InputKind.PointerDown } or { Code: (int)Key.RightMouse };
        }
    }
}
