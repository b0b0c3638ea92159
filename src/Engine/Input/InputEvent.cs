using System.Numerics;

namespace Engine;

public enum InputKind
{
    KeyDown,

    /// <summary>A key that is held down is repeated, for text fields and lists.</summary>
    KeyRepeat,

    KeyUp,

    /// <summary>A typed character, with its code point in <c>Code</c>.</summary>
    Text,

    /// <summary><c>Code</c> is the finger. The mouse is finger 0.</summary>
    PointerDown,
    PointerMove,
    PointerUp,

    /// <summary>The mouse wheel. <c>At</c> is the number of turns.</summary>
    Scroll,

    /// <summary>
    /// A press ends without an effect, for example because the window has lost the focus. <c>Code</c> is the finger, or
    /// <see cref="InputEvent.EVERYTHING"/> for all fingers and keys.
    /// </summary>
    Cancel,
}

[Flags]
public enum Modifiers
{
    None,
    Shift,
    Control,
    Alt = 4,
}

/// <summary>An event of an input device. Positions are in window pixels from the top left corner.</summary>
public readonly record struct InputEvent(InputKind Kind, int Code = 0, Vector2 At = default)
{
    public const int EVERYTHING = -1;

    /// <summary>The modifier keys held at that moment. Set by <see cref="InputState"/>.</summary>
    public Modifiers Modifiers { get; internal init; }
}
