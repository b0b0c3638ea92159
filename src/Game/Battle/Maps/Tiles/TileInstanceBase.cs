namespace Game.Battle;

/// <summary>An object that stands for one cell of a map's terrain.</summary>
public abstract class TileInstanceBase : Component
{
    private Action? onTileDeactivated;

    public MapCell PositionTile { get; private set; }

    /// <summary>The map that the tile is part of.</summary>
    public Map? TileMap => field ??= Object.FindAbove<Map>();

    public void SetTileData(MapCell cell) => PositionTile = cell;

    /// <summary>The listener is called once, when the tile is disabled.</summary>
    public void Subscribe(Action listener) => onTileDeactivated += listener;

    public void Unsubscribe(Action listener) => onTileDeactivated -= listener;

    /// <summary>Turns its cell into air for the map's queries and routes.</summary>
    public void RemoveTile() => TileMap?.RemoveTile(PositionTile);

    protected override void OnDisabled()
    {
        Action? listeners = onTileDeactivated;
        onTileDeactivated = null;
        Listeners.Call(listeners);
    }
}
