using Game.Core;

namespace Game.Battle;

/// <summary>A level could not be started: the home screen says so.</summary>
public sealed class LevelFailedMemory : ISceneMemory;
