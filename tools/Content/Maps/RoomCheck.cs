/*
 * Reads the maps and gathers what several checks find into one list of problems, each tied to a
 * file. Seams and back walls are judged over all maps together, then each map by itself, along
 * with the room rows that name it. Those rows are compared with the map in two ways: the spawn
 * points that their waves name, and what their bosses require of it.
 */
using System.Numerics;
using Content.Pictures;
using Content.Tables;
using Game.App;
using Game.Battle;
using Game.Data;

namespace Content.Maps;

/// <summary>Checks every file of content/maps, and that the rows of each room fit its map.</summary>
internal static class RoomCheck
{
    /// <summary>The first wave appears without a warning, so it keeps this far from the start.</summary>
    private const float StartClearance = 5;

    /// <summary>
    /// The host stays open until the list is complete, because FindLacks creates bosses from the
    /// templates of the current host.
    /// </summary>
    public static IReadOnlyList<Problem> Find(Workspace workspace)
    {
        using Host host = Startup.Start();
        // Takes the files directly inside each subfolder; landscapes holds no room maps and is
        // skipped.
        Dictionary<string, MapLayout> maps = Directory.GetDirectories(Path.Combine(workspace.Source, "maps"))
            .Where(static folder => Path.GetFileName(folder) != "landscapes")
            .SelectMany(Directory.GetFiles)
            .Order()
            .ToDictionary(static file => file, static file => MapReader.Read(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file)));
        ILookup<string, MapProblem> ofTutorial = TutorialCheck.Find(maps.Values.ToDictionary(static map => map.Name));

        List<Problem> problems = [.. SeamCheck.Find(workspace, maps.Values), .. BackWallCheck.Find(maps)];
        foreach ((string file, MapLayout map) in maps)
        {
            IEnumerable<DungeonRoomEntity> rooms = DataManager.Base.Room.Rows.Where(room => room.Map == map.Name);
            // The tutorial runs MapCheck again with fewer moves and may find the same problems,
            // which Union drops. A map outside the tutorial has an empty entry in the lookup.
            problems.AddRange(new MapCheck(map).Find()
                .Concat(LandscapeCheck.Find(map))
                .Union(ofTutorial[map.Name])
                .Concat(rooms.SelectMany(room => FindMisfits(map, room).Concat(FindLacks(map, room))))
                .Select(problem => new Problem(file, problem.Line, problem.Column, problem.Message)));
        }

        return problems;
    }

    /// <summary>
    /// Rows without an enemy place nobody and are ignored. The distance counts for wave 0 only, and
    /// exactly 5 units from the start is still accepted.
    /// </summary>
    public static IEnumerable<MapProblem> FindMisfits(MapLayout map, DungeonRoomEntity room)
    {
        Dictionary<ESpawnPoint, MapCell> points = map.Points.ToDictionary();
        foreach (DungeonWaveEntity wave in room.Waves.Values)
        {
            foreach (ESpawnPoint id in wave.EnemiesWave.Where(row => row.Enemy != "").Select(row => row.SpawnPoint).Distinct())
            {
                if (!points.TryGetValue(id, out MapCell cell))
                    yield return map.ProblemAt(map.Start, $"room {room.RoomId} names {id}, which this map lacks");
                else if (wave.WaveId == 0 && Vector2.Distance(map.FootOf(cell), map.FootOf(map.Start)) < StartClearance)
                    yield return map.ProblemAt(cell, $"room {room.RoomId} puts its first wave on {id}, next to the hero");
            }
        }
    }

    /// <summary>Finds what the bosses of a room need in its map and is missing.</summary>
    public static IEnumerable<MapProblem> FindLacks(MapLayout map, DungeonRoomEntity room) =>
        from id in room.Waves.Values.SelectMany(static wave => wave.EnemiesWave).Select(static row => row.Enemy).Distinct()
        where DataManager.Base.Enemy.Get(id) is { IsBoss: true } && Host.Current.Templates.Has($"Enemy/{id}")
        from lack in LacksFor(Host.Current.Templates.Create($"Enemy/{id}"), map)
        select map.ProblemAt(map.Start, $"room {room.RoomId} needs {lack} for {id}");

    /// <summary>
    /// Asks the boss's parts and the steps of its behaviour alike. A part that lacks nothing
    /// answers null, which OfType removes.
    /// </summary>
    private static IEnumerable<string> LacksFor(SceneObject boss, MapLayout map) =>
        EnemyParts.Of(boss).Concat(EnemyParts.StepsOf(boss)).OfType<INeedsRoom>().Select(part => part.FindMissing(map, boss)).OfType<string>().Distinct();
}
