/*
 * Tracks how far each mission has come and whether its reward is claimed. Queries treat a missing
 * entry as zero progress and unclaimed, without creating it, while AddProgress and ClaimMission
 * create it through GetSave and then save at once.
 */
using Game.Data;

namespace Game.Modes;

/// <summary>The progress of the tower hall's one-time missions. Entries are created on demand.</summary>
public sealed class TowerHallMissionSaves() : BaseDatasave("TowerHallMission")
{
    public Dictionary<ETowerHallMission, TowerHallMissionSave> Missions { get; set; } = [];

    /// <summary>Whether no mission of the table is left to do.</summary>
    public bool IsClaimedAll
    {
        get
        {
            // Goes by the table and not by the stored entries, so a mission that was never touched
            // counts as open. An empty table yields true.
            IReadOnlyList<TowerHallMissionEntity> rows = DataManager.Base.Get<TowerHallMissionTable>().Rows;
            for (int i = 0; i < rows.Count; i++)
            {
                if (!IsClaimed(rows[i].Mission))
                    return false;
            }

            return true;
        }
    }

    public long GetProgress(ETowerHallMission mission) => Missions.GetValueOrDefault(mission)?.Progress ?? 0;

    public bool IsClaimed(ETowerHallMission mission) => Missions.GetValueOrDefault(mission)?.IsClaimed == true;

    public void AddProgress(ETowerHallMission mission, long amount)
    {
        GetSave(mission).Progress += amount;
        Save();
    }

    public void ClaimMission(ETowerHallMission mission)
    {
        GetSave(mission).IsClaimed = true;
        Save();
    }

    public override void Fix()
    {
        // Brings progress back into range: -5 becomes 0.
        foreach (TowerHallMissionSave entry in Missions.Values)
            entry.Progress = Math.Clamp(entry.Progress, 0, int.MaxValue);
    }

    /// <summary>
    /// The new entry enters the dictionary before it is returned, so the caller's change to it is
    /// part of the next save.
    /// </summary>
    private TowerHallMissionSave GetSave(ETowerHallMission mission) =>
        Missions.GetValueOrDefault(mission) ?? (Missions[mission] = new TowerHallMissionSave { Mission = mission });
}
