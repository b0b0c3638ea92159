using Game.Data;

namespace Game.Battle;

/// <summary>What a mode hands to the shared controller to play a run.</summary>
/// <param name="Dungeon">The table's stages, each with its candidate rooms.</param>
/// <param name="Session">The run, new or resumed.</param>
/// <param name="DungeonSave">The player's progress in this mode.</param>
public sealed record GameplayData(DungeonEntity Dungeon, DungeonSessionSave Session, DungeonSave DungeonSave);
