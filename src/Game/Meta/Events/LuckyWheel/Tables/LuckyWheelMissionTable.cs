using Game.Data;

namespace Game.Meta;

/// <summary>The stages of each mission. A stage that is out of order is left out.</summary>
public sealed class LuckyWheelMissionTable : DataTable<ELuckyWheelMission, LuckyWheelMissionEntity, LuckyWheelMissionStage>
{
    protected override void Add(LuckyWheelMissionStage row, TableReader reader)
    {
        LuckyWheelMissionStage? before = Get(row.Mission)?.Stages[^1];
        if (row.Id != (before?.Id + 1 ?? 0))
            throw new TableException("the stages of a mission must count on from 0");
        if (row.Target <= (before?.Target ?? 0))
            throw new TableException("the targets of a mission must rise");
        Group(row.Mission).Stages.Add(row);
    }
}
