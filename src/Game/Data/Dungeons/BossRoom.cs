namespace Game.Data;

/// <summary>A room of the campaign in which a boss waits.</summary>
/// <param name="Stage">Counted from 1.</param>
/// <param name="Boss">The enemy's id.</param>
public sealed record BossRoom(int Dungeon, int Stage, int Room, string Boss)
{
    /// <summary>In the order of play.</summary>
    public static IEnumerable<BossRoom> AllIn(DatabaseManager tables) =>
        from dungeon in tables.Dungeon.Rows
        from stage in dungeon.Stages.Index()
        from room in stage.Item.Stage.RoomRandom
        from wave in room.Waves.Values
        from enemy in wave.EnemiesWave
        where tables.Enemy.Get(enemy.Enemy) is { IsBoss: true }
        select new BossRoom(dungeon.Dungeon, stage.Index + 1, room.RoomId, enemy.Enemy);
}
