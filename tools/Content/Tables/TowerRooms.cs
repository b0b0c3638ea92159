using Game.Data;
using Game.Modes;

namespace Content.Tables;

/// <summary>Fills the tower's maps with waves. A room's number seeds its dice, so the table comes out the same every time.</summary>
internal sealed class TowerRooms
{
    private const int SecondsToNextWave = 30;

    /// <summary>From this floor on, the last wave of a plain fight brings a strong enemy. Against the clock, that begins with the mixed floors.</summary>
    private const int FirstStrongFloor = 6;

    private static readonly string[] OpenMaps = ["MaskHall", "LongNave", "SandStairs", "Galleries", "AltarRoom", "SunkenCourt"];
    private static readonly string[] MapsWithCover = ["Bulwarks", "Shelters"];

    /// <summary>The enemies of the first six worlds. The fair ones neither home in nor leave anything behind, and cover stops their shots.</summary>
    private static readonly Cast[] Worlds =
    [
        new(Walkers: ["Enemy0", "Enemy4", "Enemy1"], Shooters: ["Enemy24", "Enemy18", "Enemy3"], Flyer: "Enemy22", Strong: "Enemy17", Fair: ["Enemy0", "Enemy24"]),
        new(["Enemy0"], ["Enemy55", "Enemy26"], "Enemy2023", "Enemy2024", ["Enemy0", "Enemy26"]),
        new(["Enemy3021", "Enemy3023"], ["Enemy28"], null, "Enemy23", ["Enemy3021", "Enemy28"]),
        new(["Enemy4023"], ["Enemy4022"], "Enemy4021", "Enemy4024", ["Enemy4021", "Enemy24"]),
        new(["Enemy5021"], ["Enemy27", "Enemy5"], null, "EnemySun", ["Enemy5021", "Enemy5"]),
        new(["Enemy6021"], ["Enemy19"], "Enemy6023", "Enemy60", ["Enemy6021", "Enemy19"]),
    ];

    private static readonly string[] Airborne = ["EnemySun", .. Worlds.Select(static world => world.Flyer).OfType<string>()];

    public TableFile Table { get; } = new("TowerRoom", "Room", "Wave", "Enemy", "SpawnPoint", "Delay", "EnemyLevel", "DelayToWave", "Map", "Reward", "DropRate", "Difficult");

    public void AddBoss(int room, string boss, string map, ESpawnPoint point, int level) => Table.Add(room, 0, boss, point, -1, level, 0, map, "", "", EDifficult.Hard);

    public void AddFight(int room, int floor, int level, EChallenge rule)
    {
        RandomSource dice = new((ulong)room);
        string[] maps = rule == EChallenge.OneHealth ? MapsWithCover : OpenMaps;
        string map = maps[(2 * (floor - 1) + room % 10 - 1) % maps.Length];
        int[] sizes = WaveSizes(rule, level);
        foreach ((int wave, int size) in sizes.Index())
        {
            // The first wave appears without a warning, so it keeps to the far side.
            List<int> taken = wave == 0 ? [0, 4, 7] : [];
            for (int place = 0; place < size; place++)
            {
                Cast cast = CastOf(level, dice);
                bool isStrong = (rule == EChallenge.Normal ? floor >= FirstStrongFloor : rule == EChallenge.Time && IsMixed(level)) && wave == sizes.Length - 1 && place == 0;
                string enemy = isStrong ? cast.Strong : rule == EChallenge.OneHealth ? cast.Fair[Math.Min(place, cast.Fair.Length - 1)] : cast.Draw(place, dice);
                int point = dice.Pick(PointsFor(enemy, cast).Except(taken).ToList());
                taken.Add(point);
                Table.Add(room, wave, enemy, (ESpawnPoint)point, -1 + 0.4 * place, level, SecondsToNextWave, wave + place == 0 ? map : "", "", "", EDifficult.Medium);
            }
        }
    }

    private static int[] WaveSizes(EChallenge rule, int level) => rule switch
    {
        EChallenge.Normal => [4, 4, 4],
        EChallenge.Time => [3, 4, 4],
        EChallenge.Persistent => [3, 3],
        _ => [2, IsMixed(level) ? 3 : 2],
    };

    /// <summary>Counted from 0; world n ends at level 20 n + 30.</summary>
    private static int WorldOf(int level) => Math.Max((level - 11) / 20, 0);

    private static bool IsMixed(int level) => WorldOf(level) >= Worlds.Length;

    private static Cast CastOf(int level, RandomSource dice) => IsMixed(level) ? dice.Pick(Worlds) : Worlds[WorldOf(level)];

    /// <summary>Points 0 to 3 are on the floor, 4 to 6 in the air and 7 to 9 on ledges.</summary>
    private static int[] PointsFor(string enemy, Cast cast) => Airborne.Contains(enemy) ? [4, 5, 6] : cast.Shooters.Contains(enemy) ? [2, 3, 7, 8, 9] : [0, 1, 2, 3];

    private sealed record Cast(string[] Walkers, string[] Shooters, string? Flyer, string Strong, string[] Fair)
    {
        /// <summary>A wave has one walker, and its third enemy may fly. The others shoot.</summary>
        public string Draw(int place, RandomSource dice) => place == 2 && Flyer != null && dice.Chance(0.6f) ? Flyer : dice.Pick(place == 0 ? Walkers : Shooters);
    }
}
