namespace Game.UI;

/// <summary>The purpose of a button, which sets its colours. Each screen has at most one primary button.</summary>
public enum ButtonLook
{
    Secondary,
    Primary,

    /// <summary>Closes, quits or gives something up.</summary>
    Danger,
    Violet,

    /// <summary>No background: only the children are visible.</summary>
    None,
}
