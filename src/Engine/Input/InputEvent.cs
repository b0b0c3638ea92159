using System.Numerics;

namespace Engine;

public enum InputKind
{
    KeyDown,
    KeyUp,

    /// <summary>A typed character, with its code point in <c>Code</c>.</summary>
    Text,

    /// <summary><c>Code</c> is the finger. The mouse is finger 0.</summary>
    PointerDown,
    PointerMove,
    PointerUp,

    /// <summary>The mouse wheel. <c>At</c> is the number of turns.</summary>
    Scroll,
}

/// <summary>An event of an input device. Positions are in window pixels from the top left corner.</summary>
public readonly record struct InputEvent(InputKind Kind, int Code = 0, Vector2 At = default);
