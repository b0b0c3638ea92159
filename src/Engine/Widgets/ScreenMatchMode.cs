namespace Engine;

/// <summary>How a canvas adapts to a window with another aspect ratio than the design.</summary>
public enum ScreenMatchMode
{
    /// <summary>A compromise: two sides are cut off slightly, and the others get some more space.</summary>
    MatchWidthOrHeight,

    /// <summary>The whole design is visible, with additional space at two sides.</summary>
    Expand,

    /// <summary>The design fills the window, and two of its sides are cut off.</summary>
    Shrink,
}
