using System.Numerics;

namespace Engine;

/// <summary>
/// The state of all input devices, updated once a frame. Short presses between two frames are reported once, and
/// each press is reported in exactly one fixed step.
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

    internal InputState(TimeKeeper time) => this.time = time;

    /// <summary>All events since the last frame, in order.</summary>
    public IReadOnlyList<InputEvent> Events => events;

    /// <summary>The mouse comes first. Fingers that were lifted stay in the list for one frame.</summary>
    public IReadOnlyList<Pointer> Pointers => pointers;

    /// <summary>The turns of the wheel since the last frame.</summary>
    public Vector2 Scroll { get; private set; }

    /// <summary>Whether a text field receives the keys.</summary>
    public bool IsTyping { get; set; }

    private KeyChanges Changes => time.IsInStep ? inStep : inFrame;

    /// <summary>Adds an event for the next frame. Called by devices, recordings and bots.</summary>
    public void Report(InputEvent one) => queue.Add(one);

    public void Press(Key key) => Report(new InputEvent(InputKind.KeyDown, (int)key));

    public void Release(Key key) => Report(new InputEvent(InputKind.KeyUp, (int)key));

    public bool IsHeld(Key key) => !IsTyping && held.Contains(key);

    public bool WasPressed(Key key) => !IsTyping && Changes.Pressed.Contains(key);

    public bool WasReleased(Key key) => Changes.Released.Contains(key);

    /// <summary>Releases all fingers and keys. Called when the window loses focus.</summary>
    public void ReleaseAll()
    {
        foreach (Key key in held)
            Release(key);
        foreach (Pointer pointer in pointers)
        {
            if (pointer.IsDown)
                Report(new InputEvent(InputKind.PointerUp, pointer.Id, pointer.At));
        }
    }

    internal void BeginFrame()
    {
        inFrame.Clear();
        Scroll = Vector2.Zero;
        pointers.RemoveAll(static pointer => pointer is { Id: > 0, IsDown: false });
        foreach (Pointer pointer in pointers)
            pointer.WasPressed = pointer.WasReleased = false;

        events.Clear();
        events.AddRange(queue);
        queue.Clear();
        foreach (InputEvent one in events)
            Apply(one);
    }

    internal void EndStep() => inStep.Clear();

    private void Apply(InputEvent one)
    {
        switch (one.Kind)
        {
            case InputKind.KeyDown when held.Add((Key)one.Code):
                inFrame.Pressed.Add((Key)one.Code);
                inStep.Pressed.Add((Key)one.Code);
                break;
            case InputKind.KeyUp when held.Remove((Key)one.Code):
                inFrame.Released.Add((Key)one.Code);
                inStep.Released.Add((Key)one.Code);
                break;
            case InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp:
                Apply(one, PointerOf(one.Code));
                break;
            case InputKind.Scroll:
                Scroll += one.At;
                break;
        }
    }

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

    private sealed class KeyChanges
    {
        public readonly HashSet<Key> Pressed = [];
        public readonly HashSet<Key> Released = [];

        public void Clear()
        {
            Pressed.Clear();
            Released.Clear();
        }
    }
}
