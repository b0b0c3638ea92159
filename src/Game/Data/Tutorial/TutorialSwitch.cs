namespace Game.Data;

/// <summary>
/// Whether a new player meets the tutorial battle and the lessons of the home screen. Players always do. Tests, tools and
/// scripts go without, unless the tutorial is what they look at.
/// </summary>
public sealed class TutorialSwitch
{
    public bool IsOn { get; set; } = true;
}
