using System.Globalization;
using Game.Core;

namespace Game.Data;

/// <summary>The chests that bosses drop, by room.</summary>
public sealed class DungeonRoomRewardTable : DataTable<int, DungeonRoomRewardEntity, DungeonRoomRewardRow>
{
    protected internal override void Check(TableCheck check)
    {
        foreach (BossRoom room in BossRoom.AllIn(check.Tables).Where(room => !Has(room.Room)))
            check.Report(this, $"the boss {room.Boss} leaves no chest in room {room.Room}");
    }

    /// <summary>The amount is drawn here, once: every chest gives the same until the tables are read again.</summary>
    protected override void Add(DungeonRoomRewardRow row, TableReader reader)
    {
        string[] ends = row.Amount.Split('~');
        if (ends.Length != 2 || !TryRead(ends[0], out int min) || !TryRead(ends[1], out int max) || min < 1 || max < min)
            throw new TableException($"\"{row.Amount}\" is no range such as 3~5", nameof(row.Amount));

        ResourceData amount = new(row.Resource, reader.Draw(min, max + 1));
        row.Reward = amount.Expand(reader.Draw)[0];
        Group(row.Room).AddReward(row);
    }

    private static bool TryRead(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}

/// <summary>The possible rewards of one room's boss; one of the groups is drawn.</summary>
public sealed class DungeonRoomRewardEntity
{
    public List<DungeonRoomRewardGroup> ListRewardRandomInRoom { get; } = [];

    public void AddReward(DungeonRoomRewardRow row)
    {
        DungeonRoomRewardGroup? group = ListRewardRandomInRoom.Find(group => group.Index == row.Index);
        if (group == null)
            ListRewardRandomInRoom.Add(group = new DungeonRoomRewardGroup(row.Index));
        group.Add(row);
    }
}

/// <summary>The rewards of one chest.</summary>
public sealed class DungeonRoomRewardGroup(int index) : IWeightable
{
    public int Index { get; } = index;

    public List<DungeonRoomRewardRow> Rewards { get; } = [];

    /// <summary>Copies of the rewards, a list for each row.</summary>
    public List<List<LootParams>> RewardsRaw => [.. Rewards.Select(row => new List<LootParams> { row.Reward.Clone() })];

    /// <summary>1 for a silver chest, 2 for a golden one: the highest value of its rows.</summary>
    public int Chest { get; private set; }

    public bool IsSilver => Chest == 1;

    public float Weight { get; private set; }

    public void Add(DungeonRoomRewardRow row)
    {
        Rewards.Add(row);
        Chest = Math.Max(Chest, row.Chest);
        Weight = Math.Max(Weight, row.Weight);
    }
}

public sealed class DungeonRoomRewardRow
{
    [RefersTo<RoomTable>]
    public int Room { get; init; }

    public int Index { get; init; }

    [Within(1, 2)]
    public int Chest { get; init; }

    [Within(0.01)]
    public float Weight { get; init; }

    [Column("Reward")]
    public EResource Resource { get; init; }

    /// <summary>The smallest and the largest amount: "3~5".</summary>
    public string Amount { get; init; } = "";

    public LootParams Reward { get; internal set; } = new();
}
