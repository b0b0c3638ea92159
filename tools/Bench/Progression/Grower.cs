/*
 * Plays the purchases of skill tree, talents, technology and mine without screens. Start makes a
 * game in a folder and saves a large fortune; each Step then tries one random action and runs a
 * frame. Holdings turns the result into one line of text, and HoldingsAfterRestart does so for a
 * new game on the same folder, so that the two can be compared.
 */
using System.Text.Json;
using Engine;
using Game.App;
using Game.Data;
using Game.Meta;
using Play;

namespace Bench.Progression;

/// <summary>A rich player who buys, spins, researches and digs at random. The same seed takes the same steps.</summary>
internal sealed class Grower : IKillablePlayer<Grower>
{
    private readonly Host host;
    private bool isPaced;

    private Grower(ulong seed, string folder)
    {
        host = Startup.Start(new HostOptions { Folder = folder, Seed = seed });
        Rewards.Grant([.. ((EResource[])[EResource.Gold, EResource.Exp, EResource.Gem, EResource.Quagmire, EResource.Hoek]).Select(static resource => LootParams.Of(resource, 2_000_000))]);
        host.Frame();
        // The fortune is saved before the first step, so a restart finds it however early the
        // player is stopped.
        DataManager.Save.Flush();
    }

    public static Grower Start(ulong seed, string folder, bool isPaced) => new(seed, folder) { isPaced = isPaced };

    public static string HoldingsAfterRestart(string folder)
    {
        using Host restarted = Startup.Start(new HostOptions { Folder = folder });
        return Holdings();
    }

    /// <summary>The wallet and all that it can have bought.</summary>
    public static string Holdings()
    {
        // Reads the global save, so the game in question has to be the one running.
        DatasaveManager saves = DataManager.Save;
        QuagmireGameSave mine = saves.Get<QuagmireGameSave>();
        // The wallet is sorted by its key, so the order in which resources were added does not
        // show.
        return string.Join(' ', [
            .. saves.Resources.Resources.OrderBy(static amount => amount.Key).Select(static amount => $"{amount}"),
            .. saves.Get<SkillTreeSaves>().Saves.Values.Select(static level => $"{level.Level}:{level.Saves.Count}"),
            JsonSerializer.Serialize(saves.Get<TalentsSave>()),
            JsonSerializer.Serialize(saves.Get<TechnologySave>()),
            $"{mine.CurrentHeight}",
            .. mine.Grids.Select(static block => $"{block.Serial}:{block.Hp}"),
        ]);
    }

    public void Step()
    {
        SkillTreeService tree = host.Get<SkillTreeService>();
        TalentService talents = host.Get<TalentService>();
        TechSkillTalentService research = host.Get<TechSkillTalentService>();
        // Results are discarded: an action that is refused still counts as a step. Draws from 6 up
        // dig, about half of them.
        _ = Dice.Range(0, 12) switch
        {
            0 => tree.Next is { } node && tree.Buy(node),
            1 => talents.HasBoard ? talents.ClaimTalent(Dice.Pick(talents.Board).Id) : talents.OpenBoard(),
            2 => talents.RerollByGems(),
            3 or 4 => research.UpgradeNode(Dice.Pick(host.Get<TechSkillTable>().Rows).Id),
            5 => research.ReduceTimeByResource(Dice.Range(1, 120)),
            _ => Digger.Dig(host.Get<DigService>()) != null,
        };
        research.OnUpdate();
        host.Frame();
        if (isPaced)
            Thread.Sleep(1);
    }

    public void Dispose() => host.Dispose();
}
