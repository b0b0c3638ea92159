using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The rules of the shaft. A dig pays its tool, breaks blocks, credits their finds and adds rows in one step.</summary>
public sealed class DigService(QuagmireTable table, QuagmireGameSave save, ResourcesSave wallet, PlayerContext player) : Service
{
    private const int TopRow = ConstantValue.QuagmireHeight - 1;

    private readonly Func<GridCell, bool> hasCell = position => save.GetCell(position) != null;

    /// <summary>In metres.</summary>
    public int Depth => save.CurrentHeight - 1;

    /// <summary>The blocks in the shaft. The first grid is drawn when it is first asked for.</summary>
    public IReadOnlyList<QuagmireCellSave> Blocks
    {
        get
        {
            EnsureGrid();
            return save.Grids;
        }
    }

    public EDigVerdict Validate(QuagmireBoosterShape tool, GridCell aim)
    {
        EnsureGrid();
        if (!aim.IsInside || hasCell(aim) != tool.IsAimedAtBlock)
            return EDigVerdict.WrongTarget;

        return !tool.IsAimedAtBlock || aim.IsBesideGap(hasCell) ? EDigVerdict.Allowed : EDigVerdict.OutOfReach;
    }

    /// <summary>Returns null, and changes nothing, when the tool cannot be used there or the player has none.</summary>
    public DigResult? Dig(QuagmireBoosterShape tool, GridCell aim)
    {
        if (Validate(tool, aim) != EDigVerdict.Allowed || !wallet.TryPay(tool.Booster.GetResource(), 1))
            return null;

        List<GridCell> targets = tool.GetPositionFromPos(aim);
        List<QuagmireCellSave> hits = [.. targets.Select(save.GetCell).OfType<QuagmireCellSave>()];
        foreach (QuagmireCellSave block in hits)
            Interact(block, tool.Damage);

        save.ClearCellInvalid();
        int addedRows = AddRows();
        save.Save();
        Messenger.Broadcast(EventKey.QuagmireBoosterUsed, tool.Booster);
        return new DigResult(targets, hits, addedRows);
    }

    private void Interact(QuagmireCellSave block, int damage)
    {
        block.Hp -= damage;
        if (block.Hp > 0)
            return;

        if (table.GetById(block.Id).Reward is { Data: not null and not NullData } find)
            Rewards.Grant([find], find.Type == ELootType.Resource ? player.GetStatValue(StatKey.QuagmireMul) : 1);
        Messenger.Broadcast(EventKey.QuagmireCellDeleted, block);
    }

    /// <summary>Adds rows until the first gap of the bottom row has a block under it, but at most one whole grid.</summary>
    private int AddRows()
    {
        GridCell gap = GridCell.All.FirstOrDefault(position => !hasCell(position), new GridCell(0, TopRow));
        int added = 0;
        while (gap.Y == 0 && !hasCell(gap) && added < ConstantValue.QuagmireHeight)
        {
            save.ScrollUp(table);
            added++;
        }

        return added;
    }

    /// <summary>Without a gap no tool could be used, and without a block the pick could not.</summary>
    private void EnsureGrid()
    {
        if (save.Grids.Count is > 0 and < ConstantValue.QuagmireWidth * ConstantValue.QuagmireHeight)
            return;

        if (save.Grids.Count == 0)
        {
            for (int y = 0; y <= TopRow; y++)
                save.FillRow(y, table.GetGroup(save.CurrentHeight));
        }

        if (save.Grids.Count(static block => block.Pos.Y == TopRow) == ConstantValue.QuagmireWidth)
            save.Grids.Remove(save.GetCell(new GridCell(Dice.Range(0, ConstantValue.QuagmireWidth), TopRow))!);
        if (save.Grids.Count > 0)
            save.Save();
    }
}
