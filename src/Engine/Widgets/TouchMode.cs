namespace Engine;

/// <summary>How a widget and its children handle touches.</summary>
public enum TouchMode
{
    /// <summary>The topmost widget that listens receives them.</summary>
    Open,

    /// <summary>They pass through to the widgets behind.</summary>
    Transparent,

    /// <summary>They are discarded.</summary>
    Blocked,
}
