using System.Numerics;

namespace Engine;

/// <summary>
/// The state of all input devices, updated once a frame. Widgets act on each of the <see cref="Events"/> in order; everyone
/// else asks for the keys, of which even the shortest press is reported in one frame and in one fixed step.
/// </summary>
public sealed class InputState
{
    private readonly TimeKeeper time;
    private readonly List<InputEvent> queue = [];
    private readonly List<InputEvent> events = [];
    private readonly List<Pointer> pointers = [new(0)];
    private readonly HashSet<Key> held = [];
    private readonly KeyChanges inFrame = new();
    private readonly KeyChanges inStep = new();
    private double lastEvent;

    internal InputState(TimeKeeper time) => this.time = time;

    /// <summary>All events since the last frame, in order.</summary>
    public IReadOnlyList<InputEvent> Events => events;

    /// <summary>The real seconds since the last event. A panel that opens by itself waits for some, or it takes the player's click.</summary>
    public double IdleSeconds => time.Now(TimeKind.Real) - lastEvent;

    /// <summary>The mouse comes first. Fingers that were lifted stay in the list for one frame.</summary>
    public IReadOnlyList<Pointer> Pointers => pointers;

    /// <summary>The turns of the wheel since the last frame.</summary>
    public Vector2 Scroll { get; private set; }

    /// <summary>Whether a text field receives the keys.</summary>
    public bool IsTyping { get; set; }

    /// <summary>The text that an input method is composing, to be shown at the cursor of the text field; often empty.</summary>
    public string Composition { get; private set; } = "";

    /// <summary>The index in <see cref="Composition"/> at which the input method inserts.</summary>
    public int CompositionCursor { get; private set; }

    private KeyChanges Changes => time.IsInStep ? inStep : inFrame;

    /// <summary>Adds an event for the next frame. Called by devices, recordings and bots.</summary>
    public void Report(InputEvent one)
    {
        queue.Add(one);
        if (one.Kind == InputKind.Text)
            Compose("", 0);
    }

    public void Press(Key key) => Report(new InputEvent(InputKind.KeyDown, (int)key));

    public void Release(Key key) => Report(new InputEvent(InputKind.KeyUp, (int)key));

    /// <summary>Ends all presses without a click. Called when the window loses focus.</summary>
    public void ReleaseAll() => Report(new InputEvent(InputKind.Cancel, InputEvent.EVERYTHING));

    /// <summary>Shows what an input method is composing. Its result arrives as <see cref="InputKind.Text"/>.</summary>
    public void Compose(string text, int cursor) => (Composition, CompositionCursor) = (text, cursor);

    public bool IsHeld(Key key) => !IsTyping && Changes.IsHeld(key);

    public bool WasPressed(Key key) => !IsTyping && Changes.WasPressed(key);

    public bool WasReleased(Key key) => Changes.WasReleased(key);

    internal void BeginFrame()
    {
        Scroll = Vector2.Zero;
        pointers.RemoveAll(static pointer => pointer is { Id: > 0, IsDown: false });
        foreach (Pointer pointer in pointers)
            pointer.WasPressed = pointer.WasReleased = false;

        events.Clear();
        foreach (InputEvent one in queue)
            events.Add(Apply(one));

        if (queue.Count > 0)
            lastEvent = time.Now(TimeKind.Real);
        queue.Clear();
        inFrame.Advance();
    }

    internal void BeginStep() => inStep.Advance();

    /// <summary>Discards keys pressed during a pause, as they were not meant for the battle.</summary>
    internal void SkipSteps() => inStep.Skip(held);

    /// <returns>The event as widgets should see it.</returns>
    private InputEvent Apply(InputEvent one)
    {
        Key key = (Key)one.Code;
        switch (one.Kind)
        {
            case InputKind.KeyDown when held.Add(key):
                Change(key, isDown: true);
                break;
            case InputKind.KeyDown:
                one = one with { Kind = InputKind.KeyRepeat };
                break;
            case InputKind.KeyUp when held.Remove(key):
                Change(key, isDown: false);
                break;
            case InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp:
                Apply(one, PointerOf(one.Code));
                break;
            case InputKind.Scroll:
                Scroll += one.At;
                break;
            case InputKind.Cancel:
                Cancel(one.Code);
                break;
        }

        return one with { Modifiers = HeldModifiers() };
    }

    private void Change(Key key, bool isDown)
    {
        inFrame.Add(key, isDown);
        inStep.Add(key, isDown);
    }

    private void Cancel(int finger)
    {
        foreach (Pointer pointer in pointers)
        {
            if (finger == pointer.Id || finger == InputEvent.EVERYTHING)
                pointer.IsDown = false;
        }

        if (finger != InputEvent.EVERYTHING)
            return;

        foreach (Key key in held)
            Change(key, isDown: false);
        held.Clear();
    }

    private Modifiers HeldModifiers() =>
        (held.Contains(Key.Shift) ? Modifiers.Shift : 0)
        | (held.Contains(Key.Control) ? Modifiers.Control : 0)
        | (held.Contains(Key.Alt) ? Modifiers.Alt : 0);

    private static void Apply(InputEvent one, Pointer pointer)
    {
        pointer.At = one.At;
        if (one.Kind == InputKind.PointerDown && !pointer.IsDown)
            pointer.IsDown = pointer.WasPressed = true;

        if (one.Kind == InputKind.PointerUp && pointer.IsDown)
        {
            pointer.IsDown = false;
            pointer.WasReleased = true;
        }
    }

    private Pointer PointerOf(int id)
    {
        foreach (Pointer pointer in pointers)
        {
            if (pointer.Id == id)
                return pointer;
        }

        Pointer added = new(id);
        pointers.Add(added);
        return added;
    }
}
