namespace Game.Core;

/// <summary>The player has just left a battle for the home screen.</summary>
public sealed class BackToMenuMemory : ISceneMemory;

/// <summary>The first battle is over: the first tutorial of the home screen moves on by a step.</summary>
public sealed class TrackingFirstTutorialMemory : ISceneMemory;

/// <summary>The screen that the home screen opens again.</summary>
public sealed class MenuViewActionMemory(string address) : ISceneMemory
{
    public string Address => address;

    /// <summary>Creates the screen without showing it yet.</summary>
    public Task<IPanel> ActionMemory() => Panels.CreateAsync(address);
}
