using Game.Data;

namespace Game.Battle;

/// <summary>The data with which a mode starts a run in the shared controller.</summary>
/// <param name="Dungeon">The table's stages, each with its candidate rooms.</param>
/// <param name="Session">The run, new or resumed.</param>
/// <param name="DungeonSave">The player's progress in the mode.</param>
public sealed record GameplayData(DungeonEntity Dungeon, DungeonSessionSave Session, DungeonSave DungeonSave);
