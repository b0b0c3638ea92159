namespace Game.UI;

/// <summary>What a button means. A screen has one primary button: the one that we want pressed.</summary>
public enum ButtonLook
{
    Secondary,
    Primary,
    Danger,
    Violet,

    /// <summary>The button shows only its children.</summary>
    None,
}
