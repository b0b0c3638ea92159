using Game.Data;

namespace Game.Tests;

public sealed class DungeonTableTests
{
    private const string RoomColumns = "Room\tWave\tDelayToWave\tMap\tEnemy\tEnemyLevel\tSpawnPoint\tDelay\tReward\tDropRate\tDifficult\n";

    private readonly DatabaseManager tables = new();

    public DungeonTableTests()
    {
        App.Startup.AddTables(tables);
        tables.LoadDatabase(new TableSource(name => name switch
        {
            "Enemy" => "Id\tBaseHp\nBoar\t1",
            "DungeonRoom" => RoomColumns + "7\t0\t20\tCave\tBoar\t1\tP2\t0.5\tResource;Gold;1\tResource;0.5\tHard\n7\t0\t99\tSea\tBoar\t1\tP3\t0\t\t\tEasy",
            "TowerRoom" => RoomColumns + "7\t1\t5\tSky\tBoar\t1\tP4\t0\t\t\tEasy\n8\t0\t5\tSky\tBoar\t1\tP4\t0\t\t\tEasy",
            "DungeonStage" => "Stage\tRoom\tEnemyLevel\nA\t7|99\t3\nB\t8\t4\nC\t8\t5",
            "Dungeon" => "Dungeon\tStages\tBuff\tReward\n0\tA\t0\tResource;Gem;5\n1\tC\t0\t\n0\tB\t2\t",
            "DungeonStatMul" => "Mode\tDungeon\tNormalHp\tNormalDmg\tBossHp\tBossDmg\nTower\t4\t2\t2\t3\t3\nTower\t4\t9\t9\t9\t9",
            "DungeonRoomReward" => "Room\tIndex\tChest\tWeight\tReward\tAmount\n7\t0\t1\t3\tGold\t5~5\n7\t1\t1\t1\tGem\t1~3\n"
                + "7\t0\t2\t1\tEquipmentRdFragment\t4~4\n7\t0\t2\t1\tGold\t5\n7\t0\t2\t1\tHeroRdFragment\t0~0",
            "DungeonEventConfig" => "Event\tDungeon\tMaxAdInDay\tFreePlay\tEnergy\tActive\tReward\tBase\tIncrease\tEnemyLevel\nStone\t0\t1\t1\t5\t2\tBaseStone\t7\t1.5\t1",
            _ => null,
        }));
    }

    [Fact]
    public void Rows_of_all_files_make_one_room()
    {
        DungeonRoomEntity room = tables.Room.GetRoom(7)!;

        Assert.Equal(("Cave", EDifficult.Hard, 1, 1), (room.Map, room.Difficult, room.Rewards.Count, room.DropRates.Count));
        Assert.Equal([20, 5], room.Waves.Values.Select(wave => wave.DelayToWave));
        Assert.Equal(["0 Boar 1 P2 0.5", "0 Boar 1 P3 0"], room.Waves[0].EnemiesWave.Select(enemy => enemy.ToString()));
    }

    [Fact]
    public void A_stage_plays_a_room_of_its_own()
    {
        DungeonRoomEntity room = tables.Room.GetRoom(7)!;
        DungeonRoomEntity played = room.ForLevel(12);

        Assert.Equal((12, 12), (played.LevelEnemyStage, played.Waves[0].EnemiesWave[0].LevelEnemyStage));
        Assert.Equal((0, 0), (room.LevelEnemyStage, room.Waves[0].EnemiesWave[0].LevelEnemyStage));
    }

    [Fact]
    public void A_dungeon_has_its_stages_in_the_order_of_rows()
    {
        DungeonEntity dungeon = tables.Dungeon.GetDungeon(0);

        Assert.Equal(["A", "B"], dungeon.Stages.Select(stage => stage.Stage.Stage));
        Assert.Equal(("A", true, false, 0), (dungeon.GetStage(2).Stage, dungeon.IsBuffStage(1), dungeon.IsBuffStage(2), dungeon.GetBuffStage(2)));
        Assert.Equal(4, tables.Dungeon.GetAverageLevelEnemy(0));
        Assert.Equal([7], dungeon.GetStage(0).RoomRandom.Select(room => room.RoomId));
        Assert.Contains(tables.Problems, problem => problem.Message == "Error in room: 99");
        Assert.Throws<KeyNotFoundException>(() => tables.Dungeon.GetDungeon(5));
    }

    [Fact]
    public void The_first_world_introduces_each_enemy_alone()
    {
        DatabaseManager game = DatabaseManager.Shared(App.Startup.AddTables, 1);
        HashSet<string> met = [];
        foreach ((DungeonStageEntity stage, _) in game.Dungeon.GetDungeon(0).Stages)
        {
            Assert.All(stage.RoomRandom, room =>
            {
                string[][] waves = [.. room.Waves.Values.Select(wave => wave.EnemiesWave.Select(enemy => enemy.Enemy).ToArray())];
                Assert.True(waves[0].Distinct().Count() == 1 || waves[0].All(met.Contains), $"room {room.RoomId} begins with a mixture");
                Assert.All(waves, wave => Assert.InRange(wave.Count(IsShooter), 0, 4));
            });
            met.UnionWith(stage.RoomRandom.SelectMany(room => room.Waves.Values).SelectMany(wave => wave.EnemiesWave).Select(enemy => enemy.Enemy));
        }

        bool IsShooter(string enemy) => game.Enemy.Get(enemy)?.MonsterTags.Contains(ETag.Range) == true;
    }

    [Fact]
    public void Factors_chests_and_events_follow_their_rows()
    {
        Assert.Equal((2, 3), (tables.DungeonStatMul.Get(GameMode.Tower)!.Get(4).NormalEnemyHp, tables.DungeonStatMul.Get(GameMode.Tower)!.Get(4).BossEnemyDmg));
        Assert.Equal(1, tables.DungeonStatMul.Get(GameMode.Tower)!.Get(5).NormalEnemyHp);
        Assert.Null(tables.DungeonStatMul.Get(GameMode.Normal));

        DungeonRoomRewardGroup first = tables.DungeonRoomReward.Get(7)!.ListRewardRandomInRoom[0];
        Assert.Equal((3, 2, 2), (first.Weight, first.Chest, first.Rewards.Count));
        Assert.Equal("Gold 5", first.RewardsRaw[0][0].ToString());
        Assert.Equal(ELootType.Fragment, first.RewardsRaw[1][0].Type);

        DungeonEventConfigEntity stone = tables.DungeonEventConfig.Get(EDungeonEvent.Stone)![0];
        Assert.Equal((false, "BaseStone 10"), (stone.IsActive, stone.IncreaseReward.ToString()));
    }
}
