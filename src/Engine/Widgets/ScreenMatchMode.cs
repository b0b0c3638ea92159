namespace Engine;

/// <summary>What a sheet of widgets does in a window of another shape than the one for which it was designed.</summary>
public enum ScreenMatchMode
{
    /// <summary>Width and height have the same say, so a little is cut off at two sides and a little room won at the others.</summary>
    MatchWidthOrHeight,

    /// <summary>All of the design is seen, with more room at two sides.</summary>
    Expand,

    /// <summary>The design fills the window, and two of its sides are cut off.</summary>
    Shrink,
}
