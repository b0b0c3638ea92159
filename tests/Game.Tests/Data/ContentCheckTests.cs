using Content;
using Content.Tables;
using Game.Data;

namespace Game.Tests;

public sealed class ContentCheckTests
{
    [Fact]
    public void All_tables_of_the_game_are_in_order() => Assert.Empty(CheckCommand.Find(Workspace.Find()));

    [Fact]
    public void Every_reference_is_followed()
    {
        Dictionary<string, string> files = new()
        {
            ["DungeonRoom"] = "Room\tWave\tEnemy\tSpawnPoint\tDelay\tEnemyLevel\tDelayToWave\tMap\tReward\tDropRate\tDifficult\n1\t1\tOgre\tP1\t0\t1\t0\tCave\t\t\tEasy",
            ["DungeonStage"] = "Stage\tRoom\tEnemyLevel\nCave_1\t1|2\t1",
            ["Dungeon"] = "Dungeon\tStages\tBuff\tReward\n0\tCave_1\t0\t\n0\tCave_1\t0\t\n0\tCave_2\t0\t",
            ["Weapon"] = "Id\tFireRate\tOutputDmg\tBulletVelocity\nSling\t1\t1\t1",
        };
        DatabaseManager tables = new();
        App.Startup.AddTables(tables);

        IReadOnlyList<TableProblem> problems = TableCheck.Run(
            tables, new TableSource(files.GetValueOrDefault), (kind, address) => (kind, address) != (ContentKind.Map, "Cave"));

        Assert.Equal(
            [
                "Weapon.tsv, line 2 (Sling), Id: Sling is no item of the equipment table",
                "DungeonStage.tsv, line 2 (Cave_1): Error in room: 2",
                "Dungeon.tsv, line 3 (0): Cave_1 belongs to another row already; its rewards are replaced",
                "Dungeon.tsv, line 4 (0), Stages: no table of stages has Cave_2",
                "DungeonRoom.tsv, line 2 (1), Map: there is no Map Cave",
                "DungeonRoom.tsv, line 2 (1), Enemy: Ogre is not in Enemy",
                "DungeonRoom.tsv: room 1: wave 0 is missing; waves count from 0",
            ],
            problems.Select(problem => problem.ToString()).Where(problem => files.Keys.Any(file => problem.StartsWith(file + ".tsv"))));
    }
}
