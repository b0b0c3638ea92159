namespace Game.Modes;

/// <summary>The doors of the event choice, from left to right. A mode adds its own in <c>Connect</c>.</summary>
public sealed class GameEventDoors : List<GameEventDoor>;
