namespace Game.Core;

/// <summary>Tells the home screen that the player comes from a battle.</summary>
public sealed class BackToMenuMemory : ISceneMemory;

/// <summary>Tells the home screen that the first battle is over, which advances its first lesson.</summary>
public sealed class TrackingFirstTutorialMemory : ISceneMemory;

/// <summary>The screen that the home screen opens on return.</summary>
public sealed class MenuViewActionMemory(string address) : ISceneMemory
{
    public string Address => address;

    /// <summary>Creates the screen without showing it.</summary>
    public Task<IPanel> ActionMemory() => Panels.CreateAsync(address);
}
