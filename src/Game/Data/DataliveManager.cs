namespace Game.Data;

/// <summary>State that lasts until the program ends and is never saved.</summary>
public sealed class DataliveManager
{
    public DungeonMapMenu DungeonLive { get; } = new();

    public DataLiveInGame DataLive { get; } = new();
}

/// <summary>The world that the map shows.</summary>
public sealed class DungeonMapMenu
{
    public int CurrentDungeon { get; set; }
}

/// <summary>Which recommended offer comes next, and when the last one was shown; the first waits a full interval.</summary>
public sealed class DataLiveInGame
{
    public DateTime LastShowOffer { get; set; } = UtcClock.Now;

    public int CurrentShowOfferIndex { get; set; }
}
