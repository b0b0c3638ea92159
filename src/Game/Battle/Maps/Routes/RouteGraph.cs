using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The places of a map on which the hero can stand, and the moves between them. The content check proves a room playable
/// with it, and bots find their way by it. Moves are simulated on first use; threads can share a graph.
/// </summary>
public sealed class RouteGraph
{
    /// <summary>No move covers more columns.</summary>
    private const int Reach = 9;

    /// <summary>Added to the cost of a jump, so that a route walks where it can.</summary>
    private const float JumpPenalty = 0.3f;

    /// <summary>Bots enter the same rooms hundreds of times, and simulating the moves took a fifth of their time.</summary>
    private static readonly ConditionalWeakTable<MapLayout, RouteGraph> Shared = [];

    private readonly MapLayout layout;
    private readonly IReadOnlyCollection<ELeg> moves;
    private readonly Flight flight;
    private readonly ConcurrentDictionary<MapCell, Leg[]> legs = [];
    private readonly ConcurrentDictionary<(MapCell From, MapCell To), IReadOnlyList<Leg>?> routes = [];

    /// <param name="moves">The moves that the hero knows; null for all.</param>
    public RouteGraph(MapLayout layout, IReadOnlyCollection<ELeg>? moves = null)
    {
        (this.layout, this.moves) = (layout, moves ?? Enum.GetValues<ELeg>());
        flight = new Flight(layout, new ValueConfigSearch(JumpPad.ForceKey).FloatValue);
        Places = [.. layout.Cells.Where(CanStandAt)];
    }

    public IReadOnlyList<MapCell> Places { get; }

    /// <summary>The graph with all moves, which every battle in this layout shares.</summary>
    public static RouteGraph Of(MapLayout layout) => Shared.GetValue(layout, static layout => new RouteGraph(layout));

    /// <summary>Plans all routes anew, because tables such as the force of jump pads have changed.</summary>
    public static void ForgetAll() => Shared.Clear();

    public bool CanStandAt(MapCell cell) => layout[cell.Below].Carries && !layout.IsSolid(cell) && !layout.IsSolid(cell.Above);

    /// <summary>The place on which a body at this position stands or would land.</summary>
    public MapCell PlaceOf(Vector2 feet) => Places.MinBy(place =>
    {
        Vector2 offset = feet - layout.FootOf(place);
        return MathF.Abs(offset.X) + (offset.Y < -0.2f ? 100 - offset.Y : offset.Y * 0.6f);
    });

    /// <summary>The simplest move to each place that one move reaches.</summary>
    public IReadOnlyList<Leg> LegsFrom(MapCell place) => legs.GetOrAdd(place, static (place, graph) => graph.FindLegs(place), this);

    /// <summary>All places that can be reached from one, itself included.</summary>
    public IReadOnlyCollection<MapCell> ReachableFrom(MapCell place) => Search(place).Keys;

    /// <summary>The quickest safe route between two positions: empty if both are on one place, null if there is none.</summary>
    public IReadOnlyList<Leg>? Find(Vector2 from, Vector2 to) =>
        routes.GetOrAdd((PlaceOf(from), PlaceOf(to)), static (ends, graph) => graph.FindRoute(ends.From, ends.To), this);

    private IReadOnlyList<Leg>? FindRoute(MapCell start, MapCell goal)
    {
        Dictionary<MapCell, Leg?> arrivals = Search(start, goal);
        if (!arrivals.ContainsKey(goal))
            return null;

        List<Leg> route = [];
        for (MapCell place = goal; arrivals[place] is { } leg; place = layout.CellAt(leg.From))
            route.Insert(0, leg);
        return route;
    }

    /// <summary>Dijkstra's search. Gives the last leg of the best route to each place that it settled.</summary>
    private Dictionary<MapCell, Leg?> Search(MapCell start, MapCell? goal = null)
    {
        Dictionary<MapCell, Leg?> arrivals = [];
        PriorityQueue<(MapCell Place, Leg? By), float> open = new([((start, null), 0)]);
        while (open.TryDequeue(out (MapCell Place, Leg? By) next, out float cost))
        {
            if (!arrivals.TryAdd(next.Place, next.By))
                continue;
            if (next.Place == goal)
                break;

            foreach (Leg leg in LegsFrom(next.Place))
                open.Enqueue((layout.CellAt(leg.To), leg), cost + leg.Cost + (leg.Kind == ELeg.Walk ? 0 : JumpPenalty));
        }

        return arrivals;
    }

    private Leg[] FindLegs(MapCell place) =>
        [.. Places.Where(to => to != place && Math.Abs(to.X - place.X) <= Reach).Select(to => Best(place, to)).OfType<Leg>()];

    private Leg? Best(MapCell from, MapCell to)
    {
        ELeg[] kinds = flight.HasPad(from) ? [ELeg.Pad, ELeg.PadJump]
            : layout[from.Below].IsPlatform ? [ELeg.Walk, ELeg.Drop, ELeg.Jump, ELeg.DoubleJump]
            : [ELeg.Walk, ELeg.Jump, ELeg.DoubleJump];
        return kinds.Where(moves.Contains).Select(kind => flight.Try(kind, from, to)).Where(leg => leg != null).MinBy(leg => leg!.Value.Cost);
    }
}
