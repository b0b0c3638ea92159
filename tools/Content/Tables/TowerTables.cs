using Game.Battle;
using Game.Data;
using Game.Modes;

namespace Content.Tables;

/// <summary>The fifty floors of the tower. <c>tools/Play --balance tower</c> measures them.</summary>
internal static class TowerTables
{
    private const int Floors = 50;
    private const int LevelsPerFloor = 5;
    private const int FirstRoom = 70000;

    /// <summary>A time limit is a quarter above what the usual player needs.</summary>
    private const double TimeAllowance = 1.25;

    private static readonly EChallenge[] Rules = [EChallenge.Normal, EChallenge.Time, EChallenge.Persistent, EChallenge.OneHealth, EChallenge.Boss];

    /// <summary>The measured seconds of the usual player on each floor against the clock, from the start to the portal.</summary>
    private static readonly int[] UsualSeconds = [43, 49, 57, 52, 59, 56, 55, 55, 57, 55];

    /// <summary>The boss of every fifth floor, and the map of those who live in the tower. The others bring their room from the campaign.</summary>
    private static readonly (string Id, string? Map)[] Bosses =
    [
        ("Mummy1", "LinenCrypt"), ("Pharaoh1", "SunThrone"), ("Boss_30", null), ("Enemy2003", null), ("Mummy2", "LinenCrypt"),
        ("Pharaoh2", "SunThrone"), ("Enemy5003", null), ("Enemy6003", null), ("Mummy3", "LinenCrypt"), ("Pharaoh3", "SunThrone"),
    ];

    private static readonly EResource[] Parts = [EResource.DroneFragment, EResource.BootFragment, EResource.NecklaceFragment];

    public static TableFile[] Make(RoomTable campaign)
    {
        TowerRooms rooms = new();
        TableFile stages = new("TowerStage", "Stage", "Room", "EnemyLevel", "Challenge");
        TableFile dungeon = new("TowerDungeon", "Dungeon", "Stages", "Buff", "Reward");
        for (int floor = 1; floor <= Floors; floor++)
        {
            (EChallenge rule, int level) = (Rules[(floor - 1) % Rules.Length], floor * LevelsPerFloor);
            int[] ids = rule == EChallenge.Boss ? [RoomId(floor, 1)] : [RoomId(floor, 1), RoomId(floor, 2)];
            if (rule == EChallenge.Boss)
                AddBossRoom(rooms, campaign, floor);
            else
                Array.ForEach(ids, id => rooms.AddFight(id, floor, level, rule));

            stages.Add($"Tower_{floor}", string.Join('|', ids), level, ChallengeText(floor, rule));
            dungeon.Add(0, $"Tower_{floor}", 0, Reward(floor, rule));
        }

        return [rooms.Table, stages, dungeon];
    }

    private static int RoomId(int floor, int variant) => FirstRoom + 10 * floor + variant;

    private static int RoundOf(int floor) => (floor - 1) / Rules.Length;

    /// <summary>The room has a number of its own, so that the campaign's chest stays behind.</summary>
    private static void AddBossRoom(TowerRooms rooms, RoomTable campaign, int floor)
    {
        (string boss, string? map) = Bosses[RoundOf(floor)];
        DungeonRoomEntity? home = map != null ? null : campaign.Rows.First(room => room.Waves[room.WaveId].EnemiesWave[0].Enemy == boss);
        rooms.AddBoss(RoomId(floor, 1), boss, map ?? home!.Map, home?.Waves[0].EnemiesWave[0].SpawnPoint ?? ESpawnPoint.P10, floor * LevelsPerFloor);
    }

    private static string ChallengeText(int floor, EChallenge rule) => rule switch
    {
        EChallenge.Time => $"Time;{(int)Math.Ceiling(UsualSeconds[RoundOf(floor)] * TimeAllowance)}",
        EChallenge.Persistent => "Persistent;1;1",
        EChallenge.Boss => $"Boss;{Bosses[RoundOf(floor)].Id}",
        _ => rule.ToString(),
    };

    /// <summary>A floor pays again whenever it is won, so it never pays gems, keys or items.</summary>
    private static string Reward(int floor, EChallenge rule)
    {
        string material = rule == EChallenge.Boss ? $"{EResource.BaseStone};10" : $"{Parts[(floor - 1 - RoundOf(floor)) % Parts.Length]};4";
        return $"Resource;Gold;{75 * (floor + 1)}|Resource;{material}";
    }
}
