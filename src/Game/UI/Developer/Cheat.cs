namespace Game.UI;

/// <summary>One button of the cheat list.</summary>
/// <param name="Order">Low numbers come first.</param>
/// <param name="KeepsListOpen">Whether the list stays open after a click, for cheats that are used several times in a row.</param>
public sealed record Cheat(int Order, string Label, Action Run, bool KeepsListOpen = false);
