using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>One door of the event choice.</summary>
/// <param name="Name">Completes the text keys "Event/Door_Name" and "Event/Door_Name_Hint".</param>
/// <param name="Picture">A sprite of 620 x 720.</param>
/// <param name="Open">Opens the screen behind the door.</param>
public sealed record GameEventDoor(string Name, string Picture, Func<Panel> Open)
{
    /// <summary>Creates the condition of the door's red dot.</summary>
    public Func<NotifyCondition>? News { get; init; }
}
