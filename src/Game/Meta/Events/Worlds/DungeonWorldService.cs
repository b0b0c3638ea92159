using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Pays the milestones of the campaign.</summary>
public sealed class DungeonWorldService(DungeonWorldTable table, DungeonWorldSaves save, DungeonSave progress) : Service
{
    public bool IsReached(int dungeon, int stage) => save.Get(dungeon, stage)?.IsReached(progress) == true;

    /// <summary>Returns what was credited, or null for a milestone that was not reached or has been paid.</summary>
    public List<LootParams>? Claim(int dungeon, int stage)
    {
        if (table.Get(dungeon)?.Get(stage) is not { } milestone || !IsReached(dungeon, stage) || !save.ClaimReward(dungeon, stage))
            return null;

        List<LootParams> loot = Rewards.Grant(milestone.Reward);
        Messenger.Broadcast(EventKey.ClaimDungeonWorld);
        return loot;
    }
}
