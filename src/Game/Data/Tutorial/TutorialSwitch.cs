namespace Game.Data;

/// <summary>
/// Whether new players see the tutorial battle and the lessons on the home screen. Always on for players. Tests and
/// tools switch it on only when they need it.
/// </summary>
public sealed class TutorialSwitch
{
    public bool IsOn { get; set; } = true;
}
