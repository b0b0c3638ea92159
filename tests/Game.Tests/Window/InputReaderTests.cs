/*
 * Feeds hand-made SDL events to an InputReader and compares the input events that the host holds
 * after a frame. The helpers at the end each build one kind of event and send it through Read,
 * which fixes the scale at two pixels per point and the window at 1000 x 500 pixels. The order of
 * the calls in a test matters, since the reader remembers which keys, buttons and fingers are
 * down.
 */
using System.Numerics;
using Desktop;
using SDL;

namespace Game.Tests.Window;

public sealed class InputReaderTests : IDisposable
{
    /// <summary>
    /// Scales touches, which SDL gives as fractions of the window: 0.5 becomes 0.5 x 1000 = 500.
    /// Mouse positions come in points and are multiplied by 2 instead.
    /// </summary>
    private static readonly Vector2 Size = new(1000, 500);

    private readonly Host host = new();
    private readonly InputReader reader;

    public InputReaderTests() => reader = new InputReader(host.Input);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Clicks_between_two_frames_land_where_the_mouse_was()
    {
        Move(10, 20);
        Click(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 10, 20);
        Click(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 10, 20);
        Move(300, 100);
        Click(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 300, 100);
        Click(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 300, 100);
        host.Frame();

        // Both clicks fall into one frame, yet each keeps its own position: 10, 20 in points
        // becomes 20, 40 in pixels.
        Assert.Equal(
            ["PointerMove 20 40", "PointerDown 20 40", "PointerUp 20 40", "PointerMove 600 200", "PointerDown 600 200", "PointerUp 600 200"],
            host.Input.Events.Select(static one => $"{one.Kind} {one.At.X} {one.At.Y}"));
    }

    [Fact]
    public void Key_is_held_until_its_twin_is_released_too()
    {
        // Both shift keys map to the same Key, so the reader has to keep track of them by their
        // place on the keyboard.
        Press(SDL_Scancode.SDL_SCANCODE_LSHIFT);
        Press(SDL_Scancode.SDL_SCANCODE_RSHIFT);
        Release(SDL_Scancode.SDL_SCANCODE_LSHIFT);
        host.Run(0.1);
        Assert.True(Input.IsHeld(Key.Shift));

        Release(SDL_Scancode.SDL_SCANCODE_RSHIFT);
        host.Run(0.1);
        Assert.False(Input.IsHeld(Key.Shift));
    }

    [Fact]
    public void Shortcuts_follow_the_letters_on_the_keyboard()
    {
        // On this keyboard the key in the place of Q types an A. Alone it counts by its place, as
        // Q; together with Ctrl it counts by its letter, as A.
        Press(SDL_Scancode.SDL_SCANCODE_Q, SDL_Keycode.SDLK_A);
        // The key is still down, so this is a repeat of Q although Ctrl would now make it an A. A
        // key keeps its meaning until it is released.
        Press(SDL_Scancode.SDL_SCANCODE_Q, SDL_Keycode.SDLK_A, SDL_Keymod.SDL_KMOD_LCTRL);
        // The release carries no letter, so the reader must remember what it reported for this
        // place.
        Release(SDL_Scancode.SDL_SCANCODE_Q);
        Press(SDL_Scancode.SDL_SCANCODE_Q, SDL_Keycode.SDLK_A, SDL_Keymod.SDL_KMOD_LCTRL);
        host.Frame();

        Assert.Equal(
            [(InputKind.KeyDown, Key.Q), (InputKind.KeyRepeat, Key.Q), (InputKind.KeyUp, Key.Q), (InputKind.KeyDown, Key.A)],
            host.Input.Events.Select(static one => (one.Kind, (Key)one.Code)));
    }

    [Fact]
    public void First_finger_is_numbered_like_the_mouse_and_numbers_are_used_again()
    {
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 71, 0.5f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 72, 0.1f);
        // Frees number 0 while finger 72 still holds number 1. Finger 73 then gets 0 again, the
        // lowest free number.
        Touch(SDL_EventType.SDL_EVENT_FINGER_UP, 71, 0.5f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_CANCELED, 72, 0.1f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 73, 0.2f);
        host.Frame();

        Assert.Equal(
            ["PointerDown 0 500", "PointerDown 1 100", "PointerUp 0 500", "Cancel 1 100", "PointerDown 0 200"],
            host.Input.Events.Select(static one => $"{one.Kind} {one.Code} {one.At.X}"));
    }

    /// <summary>
    /// The loss of focus cancels the press. If the button is found to be up afterwards, the next
    /// release belongs to a new click whose press was not seen, and a PointerDown is put before it.
    /// If it is still held, the release ends the old press and comes alone.
    /// </summary>
    [Theory]
    [InlineData(false, "PointerDown Cancel PointerDown PointerUp")]
    [InlineData(true, "PointerDown Cancel PointerUp")]
    public void Click_after_an_unseen_release_counts(bool isStillHeld, string expected)
    {
        Click(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 10, 20);
        LoseFocus();
        reader.FindMissedReleases(SDL_MouseButtonFlags.SDL_BUTTON_LMASK, () => isStillHeld ? SDL_MouseButtonFlags.SDL_BUTTON_LMASK : 0);
        Click(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 10, 20);
        host.Frame();

        Assert.Equal(expected, string.Join(' ', host.Input.Events.Select(static one => one.Kind)));
    }

    [Fact]
    public void Touch_that_never_ends_leaves_the_others_alone()
    {
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 71, 0.5f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 72, 0.1f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_UP, 72, 0.1f);
        // Finger 71 gets no end of its own. The loss of focus cancels all pointers with one event,
        // which also frees number 0 for finger 73.
        LoseFocus();
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 73, 0.2f);
        host.Frame();

        Assert.Equal(
            ["PointerDown 0", "PointerDown 1", "PointerUp 1", $"Cancel {InputEvent.EVERYTHING}", "PointerDown 0"],
            host.Input.Events.Select(static one => $"{one.Kind} {one.Code}"));
        // The new touch is down again under the first number, while the second pointer stays up.
        Assert.True(host.Input.Pointers is [{ IsDown: true }, { IsDown: false }]);
    }

    private void Read(SDL_Event one) => reader.Read(one, pixelsPerPoint: 2, Size);

    private void Move(float x, float y) =>
        Read(new SDL_Event { motion = new SDL_MouseMotionEvent { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = x, y = y } });

    /// <summary>
    /// Button 1 is the left one in SDL, the same that SDL_BUTTON_LMASK stands for.
    /// </summary>
    private void Click(SDL_EventType type, float x, float y) => Read(new SDL_Event
    {
        button = new SDL_MouseButtonEvent { type = type, button = 1, down = type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, x = x, y = y },
    });

    private void LoseFocus() => Read(new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });

    private void Press(SDL_Scancode place, SDL_Keycode letter = 0, SDL_Keymod modifiers = 0) => Read(new SDL_Event
    {
        key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, scancode = place, key = letter, mod = modifiers },
    });

    private void Release(SDL_Scancode place) =>
        Read(new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_UP, scancode = place } });

    private void Touch(SDL_EventType type, ulong finger, float x) =>
        Read(new SDL_Event { tfinger = new SDL_TouchFingerEvent { type = type, fingerID = (SDL_FingerID)finger, x = x } });
}
