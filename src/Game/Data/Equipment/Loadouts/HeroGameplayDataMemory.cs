using Game.Core;

namespace Game.Data;

/// <summary>The borrowed hero with whom the next battle is played.</summary>
public sealed class HeroGameplayDataMemory(HeroGameplayDataModel model) : ISceneMemory
{
    public HeroGameplayDataModel Model => model;
}
