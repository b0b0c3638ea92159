namespace Game.UI;

/// <summary>The buttons of a notice.</summary>
public enum ENotice
{
    /// <summary>Confirm, cancel and close.</summary>
    YesNo,
    OnlyNo,
    OnlyYes,
}
