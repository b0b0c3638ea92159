using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>Digs like a player who wants to get down: the pick on the lowest block in reach, and a drill or bomb whenever it has one.</summary>
public static class Digger
{
    /// <summary>Returns null when no tool that the player owns can be used anywhere.</summary>
    public static (QuagmireBoosterShape Tool, GridCell Cell)? Choose(DigService mine)
    {
        foreach (QuagmireBoosterShape tool in QuagmireBoosterShape.All.Reverse())
        {
            if (!DataManager.Save.Resources.HasResource(tool.Booster.GetResource(), 1))
                continue;

            foreach (GridCell cell in GridCell.All)
            {
                if (mine.Validate(tool, cell) == EDigVerdict.Allowed)
                    return (tool, cell);
            }
        }

        return null;
    }

    /// <summary>The pick on a block that pays something; null when none is in reach.</summary>
    public static (QuagmireBoosterShape Tool, GridCell Cell)? ChooseFind(DigService mine)
    {
        QuagmireTable table = DataManager.Base.Get<QuagmireTable>();
        return DataManager.Save.Resources.HasResource(EResource.Hoek, 1)
            ? mine.Blocks.Where(block => table.GetById(block.Id).Reward is { Data: ResourceData } && mine.Validate(QuagmireBoosterShape.Pick, block.Pos) == EDigVerdict.Allowed)
                .Select(static block => ((QuagmireBoosterShape, GridCell)?)(QuagmireBoosterShape.Pick, block.Pos)).FirstOrDefault()
            : null;
    }

    /// <summary>Digs at the place that <see cref="Choose"/> names, without the screen.</summary>
    public static DigResult? Dig(DigService mine) => Choose(mine) is var (tool, cell) ? mine.Dig(tool, cell) : null;

    /// <summary>Digs with an endless supply of picks. Returns the digs that were made before one found no move.</summary>
    public static int DigOn(DigService mine, int digs)
    {
        for (int done = 0; done < digs; done++)
        {
            DataManager.Save.Resources.SetResource(EResource.Hoek, 1);
            if (Dig(mine) == null)
                return done;
        }

        return digs;
    }
}
