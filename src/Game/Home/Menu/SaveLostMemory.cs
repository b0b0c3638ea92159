using Game.Core;

namespace Game.Home;

/// <summary>Part of the save was damaged. The home screen tells the player, even if a battle comes first.</summary>
public sealed class SaveLostMemory : ISceneMemory;
