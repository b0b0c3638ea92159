namespace Game.Data;

/// <summary>The ways to play a battle.</summary>
public enum GameMode
{
    Normal = 0,
    Tutorial = 1,
    Training = 2,
    DungeonEvent = 3,
    TowerHall = 4,
    Dummy = 5,
    GuildEvent = 6,
    Tower = 7,
}
