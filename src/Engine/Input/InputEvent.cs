using System.Numerics;

namespace Engine;

public enum InputKind
{
    KeyDown,
    KeyUp,

    /// <summary>A typed letter, in `Code` as its code point.</summary>
    Text,

    /// <summary>`Code` is the finger; the mouse is finger 0.</summary>
    PointerDown,
    PointerMove,
    PointerUp,

    /// <summary>The wheel; `At` holds the turns.</summary>
    Scroll,
}

/// <summary>One thing that a device reports. Positions are pixels of the window from its top left corner.</summary>
public readonly record struct InputEvent(InputKind Kind, int Code = 0, Vector2 At = default);
