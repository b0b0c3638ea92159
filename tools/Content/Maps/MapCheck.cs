/*
 * Judges a map by walking it as the hero could. A route graph, built from the map and the known
 * moves, gives the set of places reachable from the start, which the rules for the portal, traps,
 * spawn points and objects share. Find joins the rules, but returns the layout's own problems
 * alone if there are any. A map with brittle ice is judged a second time without it, by another
 * instance with its own graph.
 */
using System.Numerics;
using Game.Battle;
using Game.Data;

namespace Content.Maps;

/// <summary>Checks that a map is playable for a hero with the standard jumps and the gun with the shortest reach.</summary>
/// <param name="moves">The moves that the hero knows; null for all.</param>
internal sealed class MapCheck(MapLayout map, IReadOnlyCollection<ELeg>? moves = null)
{
    /// <summary>The move pad covers the floor up to here, counted from the left edge of the view.</summary>
    private const int PadWidth = 5;

    /// <summary>The flame thrower's reach, less a margin.</summary>
    private const float GunReach = 4;

    /// <summary>The heights of the hero's gun above a place, standing and at the top of a single jump.</summary>
    private static readonly float[] GunHeights = [1, 4];

    private readonly RouteGraph routes = new(map, moves);

    /// <summary>
    /// Computed on first use and then kept, as the rules ask for it again for each spawn point and
    /// object.
    /// </summary>
    private HashSet<MapCell> Reachable => field ??= [.. routes.ReachableFrom(map.Start)];

    public IEnumerable<MapProblem> Find() => map.Problems.Count > 0
        ? map.Problems
        : [.. Holes(), .. StartAndPortal(), .. Traps(), .. map.Points.SelectMany(SpawnPoint), .. Objects(), .. Props(), .. BrokenIce()];

    /// <summary>
    /// Brittle ice in row -1 is reported as well, so the second look at a map without its ice need
    /// not search for holes.
    /// </summary>
    private IEnumerable<MapProblem> Holes() =>
        from cell in map.Cells
        where cell.Y == -1 && map[cell] is not (ETile.Ground or ETile.Block)
        select map.ProblemAt(cell, "the floor has a hole through which things would leave the map");

    private IEnumerable<MapProblem> StartAndPortal()
    {
        if (!routes.CanStandAt(map.Start))
            yield return map.ProblemAt(map.Start, "the hero cannot stand at the start");
        if (map.Start.X < PadWidth)
            yield return map.ProblemAt(map.Start, $"the hero would start under the move pad; keep {PadWidth} cells from the left edge");
        if (!new[] { map.Portal.Left, map.Portal, map.Portal.Right }.All(cell => routes.CanStandAt(cell) && map[cell.Below].IsSolid))
            yield return map.ProblemAt(map.Portal, "the portal needs three free cells on solid ground");
        if (!Reachable.Contains(map.Portal))
            yield return map.ProblemAt(map.Portal, "the portal cannot be reached");
    }

    /// <summary>Reports the first place that the hero can reach but from which he cannot reach the portal.</summary>
    private IEnumerable<MapProblem> Traps()
    {
        HashSet<MapCell> leadOut = [map.Portal];
        for (int known = 0; known < leadOut.Count;)
        {
            // Works backwards from the portal until a pass adds nothing. If A leads to B and B to
            // the portal, the first pass adds B (1 to 2 places), the second A (2 to 3), and the
            // third leaves 3, which ends the loop.
            known = leadOut.Count;
            leadOut.UnionWith([.. Reachable.Where(place => routes.LegsFrom(place).Any(leg => leadOut.Contains(map.CellAt(leg.To))))]);
        }

        // With an unreachable portal every place would count as a trap, so that case is left to
        // StartAndPortal.
        return Reachable.Contains(map.Portal)
            ? Reachable.Except(leadOut).Take(1).Select(place => map.ProblemAt(place, "no way leads from here to the portal"))
            : [];
    }

    private IEnumerable<MapProblem> SpawnPoint((ESpawnPoint Id, MapCell Cell) point)
    {
        (ESpawnPoint id, MapCell cell) = point;
        // Relies on the order of the enum: P4 to P6 hang in the air and need free sides too, the
        // others up to P10 need something that carries them. Later ids skip the test of the cell
        // below. Only the first failure of a point is reported.
        bool isInAir = id is >= ESpawnPoint.P4 and <= ESpawnPoint.P6;
        if (map.IsSolid(cell.Above) || (isInAir && (map.IsSolid(cell.Left) || map.IsSolid(cell.Right))))
            yield return map.ProblemAt(cell, $"{id} does not stand free");
        else if (id <= ESpawnPoint.P10 && isInAir == map[cell.Below].Carries)
            yield return map.ProblemAt(cell, isInAir ? $"{id} belongs in the air" : $"{id} needs ground under it");
        else if (!CanShoot(map.FootOf(cell) + new Vector2(0, 0.5f)))
            yield return map.ProblemAt(cell, $"{id} is out of the hero's reach");
    }

    /// <summary>
    /// The hero must get the gun to its height unhindered and then have a free line to the target.
    /// With feet at (0, 0) and a target at (3, 6.5), the standing gun at height 1 is 6.3 away, too
    /// far, but at height 4 it is 3.9 away, within reach.
    /// </summary>
    private bool CanShoot(Vector2 target) => Reachable.Select(map.FootOf).Any(feet => GunHeights.Any(height =>
    {
        Vector2 gun = feet + new Vector2(0, height);
        return Vector2.Distance(gun, target) <= GunReach && IsClear(feet, gun) && IsClear(gun, target);
    }));

    private bool IsClear(Vector2 from, Vector2 to)
    {
        // Tests points at 1/20 to 20/20 of the line, so the end counts but the start does not. No
        // line from CanShoot is longer than 4, which keeps the samples at most 0.2 apart; a longer
        // reach needs more of them.
        const int samples = 20;
        return Enumerable.Range(1, samples).All(sample => !map.IsSolid(map.CellAt(Vector2.Lerp(from, to, sample / (float)samples))));
    }

    private IEnumerable<MapProblem> Objects()
    {
        // The three kinds left out may hang or grow where nobody walks; roots have their own rule
        // below.
        foreach ((ERoomObject kind, MapCell cell) in map.Objects.Where(placed => placed.Kind is not (ERoomObject.Urchin or ERoomObject.SpiderNet or ERoomObject.Root)))
        {
            if (!map[cell.Below].Carries)
                yield return map.ProblemAt(cell, $"the {kind} floats in the air");
            else if (!Reachable.Contains(cell))
                yield return map.ProblemAt(cell, $"the {kind} cannot be reached");
            else if (kind == ERoomObject.Turret && map.RoomType != ERoomType.Normal)
                yield return map.ProblemAt(cell, "a turret wakes up in normal rooms only");
            else if (kind == ERoomObject.BlastBlock && map.RoomType == ERoomType.Boss)
                yield return map.ProblemAt(cell, "a blast block would strike down the boss");
        }

        foreach (MapCell cell in map.CellsOf(ERoomObject.Root).Where(cell => !map[cell.Below].Carries && !map.IsSolid(cell.Left) && !map.IsSolid(cell.Right)))
            yield return map.ProblemAt(cell, "a root needs the floor or a wall");

        // The inequality catches both cases: an angel room without an angel, and an angel in
        // another room.
        if (map.CellsOf(ERoomObject.Angel).Any() != (map.RoomType == ERoomType.Angel))
            yield return map.ProblemAt(map.Start, "an angel belongs in every angel room, and in no other");
    }

    private IEnumerable<MapProblem> Props() =>
        from prop in map.Props
        where !map[prop.Hangs ? prop.Cell.Above : prop.Cell.Below].Carries
        select map.ProblemAt(prop.Cell, $"{prop.Sprite.Name} floats in the air");

    /// <summary>The room must stay playable after the hero has broken all of its ice.</summary>
    private IEnumerable<MapProblem> BrokenIce()
    {
        MapCell[] ice = [.. map.Cells.Where(cell => map[cell] == ETile.BrittleIce)];
        if (ice.Length == 0)
            return [];

        // The same moves are passed on, as null would allow them all and hide a dead end from a
        // hero who knows fewer.
        MapCheck thawed = new(map.Without(ice), moves);
        return thawed.StartAndPortal().Concat(thawed.Traps()).Concat(map.Points.SelectMany(thawed.SpawnPoint))
            .Select(problem => problem with { Message = $"once the ice is broken, {problem.Message}" });
    }
}
