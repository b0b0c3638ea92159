/*
 * Drives a headless game through random building, collecting and raiding, and renders what the
 * player owns as text. Start prepares and saves a rich player, Step performs one random action and
 * a frame, and HoldingsAfterRestart opens the same folder in a new host to show what was saved.
 * Holdings reads the global save, so it describes the host that is currently running.
 */
using System.Text.Json;
using Engine;
using Game.App;
using Game.Data;
using Game.Modes;
using Play;

namespace Bench.Hall;

/// <summary>A rich player who builds, cuts, collects and ends raids at random. The same seed takes the same steps.</summary>
internal sealed class Builder : IKillablePlayer<Builder>
{
    private readonly HeadlessGame game;
    private readonly Bot bot;
    /// <summary>
    /// Makes each step sleep for a millisecond, which spreads the steps over time.
    /// </summary>
    private bool isPaced;

    private Builder(ulong seed, string folder)
    {
        (game, bot) = (new HeadlessGame(new HostOptions { Folder = folder, Seed = seed }), new Bot(BotProfile.Careful, seed));
        game.GoHome();
        Rewards.Grant([LootParams.Of(EResource.Gold, 2_000_000), LootParams.Of(EResource.Gem, 100_000), LootParams.Of(EResource.Steel, 600)]);
        game.StartRaid(bot);
        // Writes the starting wealth to disk at once, so that a kill right after the start still
        // leaves it in the folder.
        DataManager.Save.Flush();
    }

    public static Builder Start(ulong seed, string folder, bool isPaced) => new(seed, folder) { isPaced = isPaced };

    /// <summary>
    /// The text is built before the host is disposed, because Holdings needs its save.
    /// </summary>
    public static string HoldingsAfterRestart(string folder)
    {
        using Host restarted = Startup.Start(new HostOptions { Folder = folder });
        return Holdings();
    }

    /// <summary>The wallet without its energy, which grows by itself, and all that it can have bought.</summary>
    public static string Holdings()
    {
        DatasaveManager saves = DataManager.Save;
        // Resources are sorted by key, so equal wallets give equal text whatever order they are
        // stored in.
        return string.Join(' ', [
            .. saves.Resources.Resources.Where(static amount => amount.Key != EResource.Energy).OrderBy(static amount => amount.Key).Select(static amount => $"{amount}"),
            JsonSerializer.Serialize(saves.Get<TowerHallMapSave>().Buildings.Select(static building =>
                new { building.State, building.Level, building.TimeBuiltDone, building.UpgradeTimeDone, building.LastTimeCollect })),
            JsonSerializer.Serialize(saves.Get<TowerHallMissionSaves>().Missions),
        ]);
    }

    public void Step()
    {
        TowerHallModeService hall = game.Host.Get<TowerHallModeService>();
        var type = (EBuilding)Dice.Range(0, 3);
        UtcClock.Set(UtcClock.Now.AddMinutes(Dice.Range(0, 6)));
        // The result is dropped, because an action that is refused is a normal step. An upgrade is
        // tried only where a build could not start, and Raid gets the rolls that no other case
        // names.
        _ = Dice.Range(0, 12) switch
        {
            0 or 1 => hall.StartBuild(type) || hall.StartUpgrade(type),
            2 or 3 => hall.ReduceTimeByGem(type),
            4 or 5 => hall.FinishWork(type),
            6 or 7 or 8 => hall.ClaimIdle(type, isDoubled: Dice.Chance(0.5f)) != null,
            9 => hall.ClaimMission((ETowerHallMission)type) != null,
            _ => Raid(),
        };
        game.Host.Frame();
        if (isPaced)
            Thread.Sleep(1);
    }

    public void Dispose() => game.Dispose();

    /// <summary>Brings down one building of the running raid, or starts the next raid.</summary>
    private bool Raid()
    {
        // Covers both no raid and a finished one. First below relies on an unfinished raid having
        // a building that still stands, and throws otherwise.
        if (HallVisits.Raid is not { IsFinished: false } raid)
            return game.StartRaid(bot).IsReady;

        RaidTrials.Strike(TowerHallModeManager.Instance!.Buildings.First(static building => !building.IsDead), raid.GetMainActor()!);
        return true;
    }
}
