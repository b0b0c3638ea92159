/*
 * Defines the mission rows, keyed by mission, which TowerHallMissionSaves walks to see whether all
 * are claimed.
 */
using Game.Data;

namespace Game.Modes;

public sealed class TowerHallMissionTable : DataTable<ETowerHallMission, TowerHallMissionEntity>;

public sealed record TowerHallMissionEntity(
    [property: Needs(ContentKind.Text, "TowerHall/Title_Mission_{0}")] ETowerHallMission Mission, [property: Within(1)] long Target, [property: Column("Reward")] LootParams Rewards);
