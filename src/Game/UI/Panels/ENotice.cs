namespace Game.UI;

/// <summary>Which answers a notice offers.</summary>
public enum ENotice
{
    /// <summary>Confirm, cancel and close.</summary>
    YesNo,
    OnlyNo,
    OnlyYes,
}
