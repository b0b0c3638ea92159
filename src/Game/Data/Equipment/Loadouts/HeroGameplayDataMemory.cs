using Game.Core;

namespace Game.Data;

/// <summary>The borrowed hero for the next battle.</summary>
public sealed class HeroGameplayDataMemory(HeroGameplayDataModel model) : ISceneMemory
{
    public HeroGameplayDataModel Model => model;

    /// <summary>The hero of the next battle: a guild member's if one was borrowed, otherwise the player's own or the one on trial.</summary>
    public static HeroGameplayDataModel TakeForBattle()
    {
        ShortTermMemoryService memories = Host.Current.Get<ShortTermMemoryService>();
        if (!memories.RetrieveMemory(out HeroGameplayDataMemory? memory))
            return HeroGameplayDataModel.Own();

        memories.Forget<HeroGameplayDataMemory>();
        return memory.Model;
    }
}
