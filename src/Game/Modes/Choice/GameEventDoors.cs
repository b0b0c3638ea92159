namespace Game.Modes;

/// <summary>The buttons of the event selection, drawn as doors, from left to right. Each mode adds its own in <c>Connect</c>.</summary>
public sealed class GameEventDoors : List<GameEventDoor>;
