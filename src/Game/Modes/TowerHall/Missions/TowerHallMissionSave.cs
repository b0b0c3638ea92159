/*
 * Stores one mission's progress and claimed flag, which TowerHallMissionSaves changes.
 */
namespace Game.Modes;

public sealed class TowerHallMissionSave
{
    public ETowerHallMission Mission { get; set; }

    public long Progress { get; set; }

    public bool IsClaimed { get; set; }
}
