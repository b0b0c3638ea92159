namespace Game.Data;

/// <summary>The dungeons that pay one resource each.</summary>
public enum EDungeonEvent
{
    Gold = 0,
    Scroll = 1,
    Stone = 2,
    None = 100,
}
