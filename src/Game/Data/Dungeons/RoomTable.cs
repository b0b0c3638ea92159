namespace Game.Data;

/// <summary>The rooms of all modes under one row of numbers.</summary>
public sealed class RoomTable : DataTable<int, DungeonRoomEntity, DungeonRoomRow>
{
    public override IReadOnlyList<string> Files =>
        ["DungeonRoom", "DungeonEventGoldRoom", "DungeonEventScrollRoom", "DungeonEventStoneRoom", "GuildEventRoom", "TowerRoom"];

    public DungeonRoomEntity? GetRoom(int room)
    {
        if (!Has(room))
            Logger.Log($"Error in room: {room}");
        return Get(room);
    }

    /// <summary>The first row of a room makes it, the first row of a wave makes the wave; each row adds one enemy.</summary>
    protected override void Add(DungeonRoomRow row, TableReader reader)
    {
        if (Get(row.Room) is not { } room)
            Add(row.Room, room = new DungeonRoomEntity
            {
                RoomId = row.Room,
                WaveId = row.Wave,
                Map = row.Map,
                Difficult = row.Difficult,
                Rewards = row.Reward,
                DropRates = [.. row.DropRate.Select(drop => new LootParams(drop.LootType, drop))],
            });

        if (!room.HasWave(row.Wave))
            room.AddWave(new DungeonWaveEntity(row.Wave) { DelayToWave = row.DelayToWave });
        room.AddEnemyToWave(row.ToEnemy(), row.Wave);
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (DungeonRoomEntity room in Rows)
            for (int wave = 0; wave < room.Waves.Count; wave++)
                if (!room.HasWave(wave))
                    check.Report(this, $"room {room.RoomId}: wave {wave} is missing; waves count from 0");
    }
}
