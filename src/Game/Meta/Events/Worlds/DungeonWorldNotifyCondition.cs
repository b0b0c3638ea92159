using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Holds while a milestone of the current or an earlier world is reached and not claimed.</summary>
public sealed class DungeonWorldNotifyCondition(DungeonSave progress, DungeonWorldSaves worlds) : NotifyCondition
{
    public override bool Validate()
    {
        for (int dungeon = 0; dungeon <= progress.CurrentDungeon; dungeon++)
        {
            foreach (DungeonWorldStageSave stage in worlds.StagesOf(dungeon))
            {
                if (!stage.IsClaimed && stage.IsReached(progress))
                    return true;
            }
        }

        return false;
    }
}
