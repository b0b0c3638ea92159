/*
 * Turns a world's measurements into one text: tables of stages, players, layers, attacks and aims,
 * then the reports of runs that got stuck or failed. The private methods write one section each
 * and share nothing but the world passed to them. Columns follow the order of world.Players, in
 * which the new player must come first.
 */
using static Play.MarkdownTable;

namespace Play;

/// <summary>Writes a world's balance as Markdown tables that are also readable in a terminal.</summary>
public static class BalanceTables
{
    /// <summary>
    /// Without failures the last section is empty, and TrimEnd removes the blank lines that joining
    /// leaves; the text then ends in one line break.
    /// </summary>
    public static string Of(WorldBalance world) => string.Join("\n\n", Stages(world), Players(world), Layers(world), Attacks(world), Aims(world), Failures(world)).TrimEnd() + "\n";

    /// <summary>
    /// Rows come from the player who has the most stages; others get empty cells where their list
    /// ends. Stage n is looked up at index n - 1, so the lists must start at stage 1 and have no
    /// gaps. The last column reads figures[0], the first player.
    /// </summary>
    private static string Stages(WorldBalance world) => Table(
        ["Stage", "Plan: s, health", .. world.Players.Select(static player => $"{player.Name}: wins, s, health"), "new: tries, hero/gun"],
        from stage in world.Players.MaxBy(static player => player.Stages.Count)!.Stages
        let figures = world.Players.Select(player => player.Stages.ElementAtOrDefault(stage.Stage - 1)).ToArray()
        select (string[])
        [
            Text($"{stage.Stage,2} {stage.Map}"),
            BalanceAims.PlanOf(world.Dungeon, stage.Stage) is { } plan ? Text($"{plan.Seconds,3} {plan.Health,3}%") : "",
            .. figures.Select(static one => one == null ? "" : Text($"{one.WinRate,4:0%} {one.Seconds,4:0} {one.Health,5:0%}")),
            figures[0] is { } first ? Text($"{first.Tries:0.0}  {first.HeroLevel:0}/{first.GunLevel:0}") : "",
        ]);

    /// <summary>
    /// The careers are sorted by hours, and the one in the middle supplies the last column; of
    /// four, that is the third. The number of runs is a median of its own and may differ from the
    /// runs listed there.
    /// </summary>
    private static string Players(WorldBalance world) => Table(
        ["Player", "Careers", "First defeat", "Hours", "Runs", "Rooms cleared in the median career, run by run"],
        from player in world.Players
        let careers = player.Careers.OrderBy(static career => career.Hours).ToArray()
        select (string[])
        [
            player.Name,
            Text($"{careers.Length}"),
            Text($"{player.FirstEnd:0} ({careers.Min(static career => career.FirstEnd)} to {careers.Max(static career => career.FirstEnd)})"),
            player.HoursWithRange,
            Text($"{careers.Median(static career => career.Runs.Count):0}"),
            string.Join(' ', careers[careers.Length / 2].Runs.Select(static run => run.Report.StagesCleared)),
        ]);

    /// <summary>
    /// Each median is taken separately, so a row need not describe any single career. Bonuses are
    /// fractions: 0.125 shows as +12.5%.
    /// </summary>
    private static string Layers(WorldBalance world) => Table(
        ["Tree, talents and technology at the end", "Account level", "Health", "Damage", "Plan"],
        from player in world.Players
        select (string[])
        [
            player.Name,
            Text($"{player.Careers.Median(static career => career.Layers.AccountLevel):0}"),
            Text($"{player.Careers.Median(static career => career.Layers.Hp):+0.0%}"),
            Text($"{player.Careers.Median(static career => career.Layers.Dmg):+0.0%}"),
            Text($"{LayerBonus.PlanOf(world.Dungeon):+0.0%}"),
        ]);

    private static string Attacks(WorldBalance world)
    {
        // One column for each player, and a last one for the measurement without dodging.
        AttackTally[][] columns = [.. world.Players.Select(static player => player.Attacks.ToArray()), [.. world.Unavoided]];
        // An attack gets a row if it occurs in at least one column.
        return Table(
            ["Casts that hit", .. world.Players.Select(static player => player.Name), "never dodging"],
            from attack in columns.SelectMany(static column => column).Select(static tally => (tally.Boss, tally.Attack)).Distinct()
            select (string[])[$"{attack.Boss} {attack.Attack}", .. columns.Select(column => ShareLanded([.. column.Where(tally => (tally.Boss, tally.Attack) == attack)]))]);

        // Casts are summed before dividing, so tallies weigh by their size: 1 of 2 and 1 of 8 give
        // 2 of 10, 20%, not the mean of 31%. An attack that a column lacks stays blank, which
        // tells it from one that was cast but never hit.
        static string ShareLanded(AttackTally[] tallies) =>
            tallies.Length == 0 ? "" : Text($"{(double)tallies.Sum(static tally => tally.Landed) / tallies.Sum(static tally => tally.Casts),4:0%}");
    }

    /// <summary>
    /// The verdict uses the exact value and the table a rounded one, so 20.04 against a most of 20
    /// shows as 20 and yet as missed.
    /// </summary>
    private static string Aims(WorldBalance world) => Table(
        ["Aim", "Measured", "Wanted", ""],
        BalanceAims.Of(world).Select(static aim =>
            (string[])[aim.Name, Text($"{aim.Value:0.#} {aim.Unit}"), Text($"{aim.Least} to {aim.Most}"), aim.IsMet ? "ok" : "missed"]));

    /// <summary>
    /// Gives one report per line, as plain text and not as a table; empty if no run got stuck or
    /// failed.
    /// </summary>
    private static string Failures(WorldBalance world) =>
        string.Join('\n', world.Players.SelectMany(static player => player.Runs).Select(static run => run.Report).Where(static run => run.End is ERunEnd.Stuck or ERunEnd.Failed));
}
