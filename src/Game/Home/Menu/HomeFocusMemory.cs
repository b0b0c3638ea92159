using Game.Core;

namespace Game.Home;

/// <summary>The button at which a player who uses keys has left the home screen, so that he goes on there.</summary>
public sealed class HomeFocusMemory(string button) : ISceneMemory
{
    public string Button => button;
}
