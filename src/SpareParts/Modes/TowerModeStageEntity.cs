namespace Game.Modes;

/// <summary>One stage of a tower with its single room.</summary>
public sealed record TowerModeStageEntity(int Stage, int RoomId, int LevelEnemy, ChallengeData Challenge);
