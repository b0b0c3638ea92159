/*
 * Turns the diary of a playthrough into one Markdown text that sets what happened beside the
 * planned figures held here. The worlds already won feed the first two tables, one on progress and
 * one on income per day of play. The diary's total books feed the table of daily income by source
 * and the lists of resources that never moved. Sources are matched by their text, so the names in
 * the plan have to equal those that the ledger is given during play. The diary is only read.
 */
using Game.Data;
using static Play.MarkdownTable;

namespace Play;

/// <summary>Compares a playthrough's pace and income with the economy's plan for the usual player.</summary>
public static class PlaythroughTables
{
    /// <summary>
    /// A share of the plan, not an amount: 130,000 planned gold accepts 104,000 to 156,000.
    /// </summary>
    private const double Tolerance = 0.2;
    /// <summary>
    /// Equals the 45 minutes that a playthrough plays by default. It turns battle hours into days,
    /// so 3 hours count as 4 days whatever the calendar says.
    /// </summary>
    private const double HoursADay = 0.75;
    private const int StagesADay = 61;

    /// <summary>The stage in which a usual run is half over.</summary>
    private const int MiddleStage = 13;

    /// <summary>
    /// The source that is booked while a campaign run is fought; it must stay the same text as
    /// there.
    /// </summary>
    private const string Stages = "stages";
    private const string Ads = "ads";

    /// <summary>A day's gold, gems and worth in gems.</summary>
    private static readonly Dictionary<string, (double Gold, double Gems, double Worth)> DailyPlan = new()
    {
        [Stages] = (130_000, 0, 3050),
        ["quests"] = (1000, 60, 320),
        ["achievements"] = (0, 70, 150),
        ["milestones"] = (5500, 0, 1300),
        ["check-in"] = (0, 14, 80),
        ["login week"] = (1200, 27, 290),
        ["pass"] = (1350, 7, 180),
        ["wheel"] = (2400, 46, 520),
        ["play gifts"] = (450, 3, 70),
        ["piggy bank"] = (0, 10, 10),
        ["chests"] = (3000, 0, 0),
        ["resource dungeons"] = (12_600, 0, 470),
        ["tower"] = (5900, 0, 130),
        ["mine"] = (2500, 11, 240),
        ["hall"] = (10_300, 1, 310),
        ["guild"] = (8000, 5, 250),
        [Ads] = (30_000, 34, 1200),
    };

    /// <summary>The day and the account level at the end of worlds 2, 4, 6, 8 and 10.</summary>
    private static readonly (int Day, int Level)[] Pace = [(6, 16), (13, 31), (19, 45), (26, 60), (33, 74)];

    /// <summary>Resources that never lie in the wallet.</summary>
    private static readonly EResource[] Uncounted =
    [
        EResource.None, EResource.Exp, EResource.DailyQuestMedal, EResource.GuildPoint, EResource.HonorPoint,
        EResource.EquipmentRdFragment, EResource.HeroStoneRdFragment, EResource.HeroRdFragment,
    ];

    /// <summary>
    /// Without standstills the last part is empty, and trimming removes the blank lines it would
    /// leave, so the text ends with a single line break.
    /// </summary>
    public static string Of(Diary diary) => string.Join("\n\n", Worlds(diary), WorldDays(diary), Days(diary), Unused(diary), string.Join('\n', diary.Standstills)).TrimEnd() + "\n";

    /// <summary>
    /// Needs the end holdings of each world, which are set when a world is won. The pace is known
    /// for even worlds up to 10: world 4 takes entry 4 / 2 - 1 = 1, day 13 and level 31. The others
    /// get the default, whose day 0 leaves out the brackets.
    /// </summary>
    private static string Worlds(Diary diary) => Table(
        ["World", "Hours", "Runs", "Day (plan)", "Account (plan)", "Hero, stars", "Worn", "Tree, talents, technology (plan)"],
        from world in diary.Worlds
        let end = world.End!
        let plan = world.World % 2 == 0 ? Pace.ElementAtOrDefault(world.World / 2 - 1) : default
        select (string[])
        [
            Text($"{world.World}"),
            Text($"{world.Hours:0.0}"),
            Text($"{world.Runs}"),
            Text($"{world.Day}") + (plan.Day > 0 ? Text($" ({plan.Day})") : ""),
            Text($"{end.Layers.AccountLevel}") + (plan.Day > 0 ? Text($" ({plan.Level})") : ""),
            Text($"{end.HeroLevel}, {end.Stars}"),
            string.Join(", ", end.Gear),
            Text($"{end.Layers.Hp:+0%} {end.Layers.Dmg:+0%} ({LayerBonus.PlanOf(world.World - 1):+0%})"),
        ]);

    /// <summary>
    /// The other sources come from both gains and items, as a source may give items alone. The gems
    /// include those from stages. The plan for world 1 is 61 stages of 15 * 18 = 270 gold, so
    /// 16,470.
    /// </summary>
    private static string WorldDays(Diary diary) => Table(
        ["A day in world", "Days", "Gold from stages", "Plan", "Other gold", "Gems", "Worth besides stages"],
        from world in diary.Worlds
        let days = world.Hours / HoursADay
        let books = world.Books
        let others = books.Gained.Keys.Union(books.Items.Keys).Except([Stages]).ToArray()
        select (string[])
        [
            Text($"{world.World}"),
            Text($"{days:0.0}"),
            Text($"{books.Gain(Stages, EResource.Gold) / days:0}"),
            Text($"{StagesADay * StageGold(world.World):0}"),
            Text($"{others.Sum(source => books.Gain(source, EResource.Gold)) / days:0}"),
            Text($"{books.Gained.Keys.Sum(source => books.Gain(source, EResource.Gem)) / days:0}"),
            Text($"{others.Sum(books.WorthFrom) / days:0}"),
        ]);

    /// <summary>What the rows pay, and what tree, talents and technology add by then.</summary>
    private static double StageGold(int world) => 15 * (20 * (world - 1) + MiddleStage + 5) * (1 + 0.03 * (world - 1));

    /// <summary>
    /// Planned sources come first and keep the plan's order, even if they gave nothing, so that a
    /// missing income shows. Ads are listed only if some were watched with a gain.
    /// </summary>
    private static string Days(Diary diary)
    {
        Books books = diary.Books;
        // A source without a plan needs a worth of at least 0.5 a day to get a row, and is never
        // marked. Gems are shown but not judged: "off" depends on gold and worth. Quests with 1100
        // gold and a worth of 400 are off, as 400 is more than 64 away from 320.
        return Table(
            ["A day's income", "Gold", "Plan", "Gems", "Plan", "Worth", "Plan", ""],
            from source in DailyPlan.Keys.Union(books.Gained.Keys)
            where source != Ads || books.Gained.ContainsKey(Ads)
            let plan = DailyPlan.GetValueOrDefault(source)
            let gold = books.Gain(source, EResource.Gold) / diary.Days
            let worth = books.WorthFrom(source) / diary.Days
            where worth >= 0.5 || plan != default
            select (string[])
            [
                source,
                Text($"{gold:0}"),
                Text($"{plan.Gold:0}"),
                Text($"{books.Gain(source, EResource.Gem) / diary.Days:0}"),
                Text($"{plan.Gems:0}"),
                Text($"{worth:0}"),
                Text($"{plan.Worth:0}"),
                plan == default || (IsNear(gold, plan.Gold) && IsNear(worth, plan.Worth)) ? "" : "off",
            ]);
    }

    private static string Unused(Diary diary)
    {
        Books books = diary.Books;
        EResource[] all = [.. Enum.GetValues<EResource>().Except(Uncounted)];
        return $"Never gained: {List(books.Gained)}\nNever spent: {List(books.Spent)}\n"
            + $"Red dots at the end of a visit: {string.Join(", ", diary.LastingDots.Select(static dot => $"{dot.Key} {dot.Value}"))}";

        // A resource is listed when no source has an entry for it; the amount in an entry does not
        // matter.
        string List(Dictionary<string, Dictionary<EResource, double>> book) => string.Join(", ", all.Where(resource => !book.Values.Any(account => account.ContainsKey(resource))));
    }

    /// <summary>
    /// A plan of 0 accepts any value, since a share of nothing would leave no room at all.
    /// </summary>
    private static bool IsNear(double value, double plan) => plan == 0 || Math.Abs(value - plan) <= Tolerance * plan;
}
