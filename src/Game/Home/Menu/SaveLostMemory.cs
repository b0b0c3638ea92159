using Game.Core;

namespace Game.Home;

/// <summary>Part of the player's save was damaged: the home screen says so, also when a first battle comes before it.</summary>
public sealed class SaveLostMemory : ISceneMemory;
