namespace Game.Modes;

/// <summary>Each has the number of the building that it asks for.</summary>
public enum ETowerHallMission
{
    BuildHall = 0,
    BuildSteelQuarry = 1,
    BuildDefenseTower = 2,
}
