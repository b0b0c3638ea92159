using Game.Core;

namespace Game.Battle;

/// <summary>Tells the home screen that a level could not be started.</summary>
public sealed class LevelFailedMemory : ISceneMemory;
