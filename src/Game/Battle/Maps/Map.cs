using System.Numerics;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The root component of a built room: its type, its limits and the places that the battle needs.</summary>
public sealed class Map(MapLayout layout) : Component
{
    private static readonly Vector2 ViewBeyondWalls = new(0.7f, 0);

    public MapLayout Layout => layout;

    public ERoomType RoomType => layout.RoomType;

    /// <summary>The area that the camera stays in.</summary>
    public Bounds Boundary => layout.Boundary;

    /// <summary>What the camera may show. It reaches past the side walls, because a figure is wider than its collider.</summary>
    public Bounds ViewBoundary => new(Boundary.Min - ViewBeyondWalls, Boundary.Max + ViewBeyondWalls);

    public required GroupNpcSpawn GroupNpcSpawn { get; init; }

    public required SceneObject PlayerSpawnPoint { get; init; }

    /// <summary>The anchor from which the portal is dropped onto the ground.</summary>
    public required SceneObject PortalPoint { get; init; }

    /// <summary>The ways that a hero with the standard jumps can take through the room.</summary>
    public RouteGraph Routes => RouteGraph.Of(layout);

    public INpcSpawnPoint? GetRandomPoint() => GroupNpcSpawn.Random();

    public INpcSpawnPoint? GetPoint(ESpawnPoint id) => GroupNpcSpawn.GetSpawnPoint(id);

    /// <summary>Builds the room's own sky and landscape or, if the map names none, the backdrop of the world.</summary>
    /// <param name="sky">Replaces the map's own.</param>
    public SceneObject CreateBackdrop(int world, Sky? sky = null) => MapScenery.CreateBackdrop(layout, sky ?? layout.Look.Sky, world);

    /// <summary>Whether a point lies inside the terrain or beyond the room's sides.</summary>
    public bool IsSolid(Vector2 point) => layout.IsSolid(layout.CellAt(point));

    /// <summary>Called by a tile that has gone, such as broken ice.</summary>
    internal void RemoveTile(MapCell cell) => layout = layout.Without(cell);
}
