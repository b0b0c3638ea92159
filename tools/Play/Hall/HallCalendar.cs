/*
 * Plays one visit a day, each in a fresh host over the same in-memory storage, and compares the
 * hall's buildings with a ledger worked out from the building table. Run picks the days, sets the
 * clock and handles the cloud copy; Visit checks levels and idle output first, then takes income
 * and starts work. Storage and ledger carry over from day to day and must change in step. The
 * first mismatch ends the run.
 */
using System.Collections.Immutable;
using Game.App;
using Game.Data;
using Game.Modes;

namespace Play;

/// <summary>
/// A player who visits the base once a day, each time in a new start of the game: he collects, wins his free raids and starts
/// what he can pay for. A ledger of its own says what levels and output the table promises.
/// </summary>
/// <param name="isTroubled">Adds days away, a device clock that is turned both ways, and a restored cloud save.</param>
public sealed class HallCalendar(ulong seed, bool isTroubled)
{
    /// <summary>The day on which the usual player reaches the hall.</summary>
    public const int FirstDay = 6;

    private const int GoldPerDay = 10_000;
    /// <summary>
    /// Neither this day nor the restore day can be skipped as a day away, so a copy exists when the
    /// restore asks for it.
    /// </summary>
    private const int UploadDay = 20;
    private const int RestoreDay = 23;

    private static readonly EBuilding[] Order = [EBuilding.Hall, EBuilding.SteelQuarry, EBuilding.DefenseTower];

    private readonly MemoryStorage files = new();
    private readonly RandomSource dice = new(seed);
    private ImmutableDictionary<EBuilding, Entry> ledger = Order.ToImmutableDictionary(static type => type, static _ => new Entry(0, null, []));
    private (Dictionary<string, string> Texts, ImmutableDictionary<EBuilding, Entry> Ledger)? cloud;

    /// <summary>Null while something is left to build.</summary>
    public int? DayAllBuilt { get; private set; }

    /// <summary>The hall's level at the end of each visit.</summary>
    public SortedDictionary<int, int> HallLevels { get; } = [];

    private static BuildingTable Table => Host.Current.Get<BuildingTable>();

    /// <returns>The first fault, or null.</returns>
    public string? Run(int days)
    {
        DateTime start = new HostOptions().UtcStart!.Value;
        for (int day = FirstDay; day < FirstDay + days; day++)
        {
            if (isTroubled && day is not (UploadDay or RestoreDay) && dice.Range(0, 8) == 0)
                continue;

            // Hours off the true time. At -50, the visit of day 10 starts 22 hours into day 7, so
            // a visit can come before the last one.
            double wrongClock = isTroubled && dice.Range(0, 6) == 0 ? dice.Range(-50, 30) : 0;
            using Host host = Startup.Start(new HostOptions { Storage = files, UtcStart = start.AddDays(day).AddHours(wrongClock), Seed = seed + (ulong)day });
            // The ledger goes back only if the save did; otherwise the later checks would compare
            // two different histories.
            if (isTroubled && day == RestoreDay && DataManager.Save.Restore(cloud!.Value.Texts))
                ledger = cloud.Value.Ledger;
            DataManager.Save.FixData();

            if (Visit(host, day) is { } fault)
                return $"day {day}: {fault}";
            if (day == UploadDay)
                cloud = (DataManager.Save.Capture()!, ledger);
            host.Frame();
        }

        return null;
    }

    private string? Visit(Host host, int day)
    {
        TowerHallModeService hall = host.Get<TowerHallModeService>();
        TowerHallMapSave map = host.Get<TowerHallMapSave>();
        Rewards.Grant(LootParams.Of(EResource.Gold, GoldPerDay));
        // CheckLevel comes first because it books finished work, which Collect reads. The query is
        // lazy, so the first fault stops it and later buildings are not claimed.
        if (Order.Select(type => CheckLevel(map.GetBuilding(type)) ?? Collect(hall, type)).FirstOrDefault(static fault => fault != null) is { } found)
            return found;

        foreach (ETowerHallMission mission in Enum.GetValues<ETowerHallMission>())
            hall.ClaimMission(mission);
        // The free raids are not fought: each pays the loot of the hall's level at once and is
        // counted off by hand.
        for (; map is { CanAttack: true, PlayFreeLeft: > 0 }; map.PlayFreeLeft--)
            Rewards.Grant(Table.LevelOf(map.GetBuilding(EBuilding.Hall)).Properties.OfType<StealResourceProperty>().Select(static steal => steal.Resource));
        map.Save();

        // Lowest level first; equal levels keep the sequence of Order, since the sort is stable.
        // With hall 3, quarry 2 and tower 2 it is quarry, tower, hall.
        foreach (EBuilding type in Order.OrderBy(type => ledger[type].Level))
        {
            // Only the end of the work is booked here, from the build time of the next level;
            // CheckLevel raises the level on a later visit. A refused start changes nothing.
            if (hall.StartBuild(type) || hall.StartUpgrade(type))
                ledger = ledger.SetItem(type, ledger[type] with { WorkEnd = UtcClock.Now + Table.Require(type).LevelAt(ledger[type].Level + 1).TimeBuild });
        }

        HallLevels[day] = ledger[EBuilding.Hall].Level;
        if (ledger.All(static entry => entry.Value.Level == Table.Require(entry.Key).Levels.Count))
            DayAllBuilt ??= day;
        return null;
    }

    private string? CheckLevel(BuildingSave building)
    {
        Entry entry = ledger[building.Type];
        if (entry.WorkEnd is { } end && end <= UtcClock.Now)
        {
            entry = entry with { Level = entry.Level + 1, WorkEnd = null };
            // New outputs count from the end of the work, not from this visit; those already
            // running keep their start.
            foreach (IdleResourceProperty output in OutputsOf(building.Type, entry).Where(output => !entry.Since.ContainsKey(output.OutputKey)))
                entry = entry with { Since = entry.Since.Add(output.OutputKey, end) };
            ledger = ledger.SetItem(building.Type, entry);
        }

        int level = building.State is EBuildingState.NotBuild or EBuildingState.Building ? 0 : building.Level;
        return (level, building.IsWorking) == (entry.Level, entry.WorkEnd != null) ? null : $"{building.Type} is {building.State} at level {level}, not at {entry.Level}";
    }

    private string? Collect(TowerHallModeService hall, EBuilding type)
    {
        Entry entry = ledger[type];
        List<double> expected = [];
        // Nothing is expected while work runs, but Since stays, so that time counts once the work
        // is done.
        foreach (IdleResourceProperty output in entry.WorkEnd == null ? OutputsOf(type, entry) : [])
        {
            double seconds = Math.Min((UtcClock.Now - entry.Since[output.OutputKey]).TotalSeconds, Table.Require(type).LevelAt(entry.Level).Find<MaxIdleTimeProperty>()!.Origin);
            if (seconds < output.Time)
                continue;

            // Only whole cycles pay: 1500 seconds at 600 a cycle give 2 payments, and the other
            // 300 are dropped as Since moves to now.
            expected.Add(Math.Floor(seconds / output.Time) * output.IdleResource.Data!.ValueLoot);
            entry = entry with { Since = entry.Since.SetItem(output.OutputKey, UtcClock.Now) };
        }

        // Read before the claim, which must leave nothing claimable. Amounts and their order must
        // match exactly.
        double[] due = [.. hall.GetIdleResource(type).Select(static output => output.IdleResource.Data!.ValueLoot)];
        hall.ClaimIdle(type, isDoubled: false);
        ledger = ledger.SetItem(type, entry);
        return due.SequenceEqual(expected) && !hall.HasIdleClaimable(type) ? null : $"{type} pays [{string.Join(' ', due)}], not [{string.Join(' ', expected)}] once";
    }

    private static IEnumerable<IdleResourceProperty> OutputsOf(EBuilding type, Entry entry) =>
        entry.Level == 0 ? [] : Table.Require(type).LevelAt(entry.Level).Properties.OfType<IdleResourceProperty>();

    /// <param name="Level">0 until the building stands.</param>
    /// <param name="Since">From when each output counts.</param>
    private sealed record Entry(int Level, DateTime? WorkEnd, ImmutableDictionary<string, DateTime> Since);
}
