using Game.Battle;
using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>
/// A player who visits once a day: he buys nodes and talents, digs until his tools are spent, starts a research and closes the
/// game. Each visit is a new start of the game on the same files.
/// </summary>
public sealed class ProgressionMonth(ulong seed)
{
    private const int GoldPerDay = 34_000;
    private const int ExpPerDay = 12_000;

    private readonly MemoryStorage files = new();
    private DateTime today = new HostOptions().UtcStart!.Value;

    /// <summary>The researches that ended while the game was closed.</summary>
    public int FinishedWhileClosed { get; private set; }

    public int Depth { get; private set; }

    /// <summary>Everything that the three layers add to a sheet, in a form that can be compared.</summary>
    public static string LayersOf(IStatGroup stats) => string.Join(' ',
        from stat in stats.StatNames.Order()
        from modifier in stats.GetModifiers(stat).OrderBy(static modifier => modifier.Source as string)
        where modifier.Source is EStatSource.SkillTree or EStatSource.Talent or EStatSource.TechSkillTalent
        select $"{modifier.Source}:{stat}:{modifier.Value:0.#####}");

    /// <summary>Returns the first fault, or null.</summary>
    public string? Run(int days)
    {
        string expected = "";
        for (int day = 0; day < days; day++, today = today.AddDays(1))
        {
            using HeadlessGame game = new(new HostOptions { Storage = files, UtcStart = today, Seed = seed + (ulong)day });
            game.GoHome();
            if (FindDifference(game, expected) is { } fault)
                return $"day {day}: {fault}";

            expected = Visit(game.Host);
        }

        return null;
    }

    private static string? FindDifference(HeadlessGame game, string expected)
    {
        PlayerData player = game.Host.Get<PlayerContext>().PlayerData;
        List<(string Name, IStatGroup Stats)> sheets = [("the player", player.Stats), .. player.HeroDatas.Select(static hero => ($"{hero.Key}", hero.Value.HeroStat))];
        game.StartRunAt(stage: 1);
        sheets.Add(("the hero in battle", HeadlessGame.Battle!.GetMainActor()!.Stats));
        LevelStarter.Instance.Leave();
        game.GoHome();

        return sheets.Where(sheet => LayersOf(sheet.Stats) != expected).Select(sheet => $"{sheet.Name} has \"{LayersOf(sheet.Stats)}\", not \"{expected}\"").FirstOrDefault();
    }

    /// <summary>Returns the layers that the next start must show: today's, and the level that is being researched.</summary>
    private string Visit(Host host)
    {
        Rewards.Grant([LootParams.Of(EResource.Gold, GoldPerDay), LootParams.Of(EResource.Exp, ExpPerDay)]);
        host.Get<SkillTreeService>().QuickBuy();
        TalentService talents = host.Get<TalentService>();
        while (talents.OpenBoard())
            talents.ClaimTalent(talents.Board[0].Id);

        DigService mine = host.Get<DigService>();
        while (Digger.Dig(mine) != null)
            Depth = mine.Depth;

        TechSkillTalentService research = host.Get<TechSkillTalentService>();
        PlayerStat stats = PlayerStat.Default;
        DataManager.Features.HeroLayers.ForEach(layer => layer.Apply(stats));
        if (Enumerable.Range(0, research.GetHeight()).SelectMany(research.GetLayers).OrderBy(static node => node.CurrentLevel).FirstOrDefault(node => research.UpgradeNode(node.Id)) is { } started)
        {
            FinishedWhileClosed++;
            stats.RemoveModifiersFromSource(EStatSource.TechSkillTalent);
            foreach (TechSkillEntity node in host.Get<TechSkillTable>().Rows)
            {
                int level = research.GetNode(node.Id).CurrentLevel + (node.Id == started.Id ? 1 : 0);
                if (level > 0)
                    stats.AddModifier(node.GetLevel(level).StatKey, node.GetLevel(level).Modifier, EStatSource.TechSkillTalent);
            }
        }

        host.Frame();
        return LayersOf(stats);
    }
}
