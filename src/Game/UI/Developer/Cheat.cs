namespace Game.UI;

/// <summary>One button of the cheat list.</summary>
/// <param name="Order">Low numbers come first.</param>
/// <param name="KeepsListOpen">For cheats that are pressed several times in a row.</param>
public sealed record Cheat(int Order, string Label, Action Run, bool KeepsListOpen = false);
