using Game.Core;

namespace Game.Data;

/// <summary>The borrowed hero with whom the next battle is played.</summary>
public sealed class HeroGameplayDataMemory(HeroGameplayDataModel model) : ISceneMemory
{
    public HeroGameplayDataModel Model => model;

    /// <summary>Who fights now: whom the player has borrowed for this one battle, or his own hero.</summary>
    public static HeroGameplayDataModel TakeForBattle()
    {
        ShortTermMemoryService memories = Host.Current.Get<ShortTermMemoryService>();
        if (!memories.RetrieveMemory(out HeroGameplayDataMemory? memory))
            return HeroGameplayDataModel.Own();

        memories.Forget<HeroGameplayDataMemory>();
        return memory.Model;
    }
}
