using System.Diagnostics;
using System.Globalization;
using Bench.Money;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.UI;
using Play;

namespace Bench.Tower;

/// <summary>
/// Kills a process whose player picks cards and climbs, and starts the game again on its saves. The player has no other
/// income, so the gold tells which floors were paid.
/// </summary>
internal sealed class TowerKillsGroup : BenchGroup
{
    private const string Child = "--tower-victim";
    private const int Kills = 200;

    /// <summary>Five picks, then a start and an end for each of three floors.</summary>
    private const int Moments = 11;

    public override string Name => "tower-kills";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();
        Aftermath[] found = [.. ParallelEnumerable.Range(0, Kills).WithDegreeOfParallelism(3).Select(seed => KillAndRestart(folder[$"{seed}"], seed))];
        Console.WriteLine(string.Join(", ", found.CountBy(static one => one.State).OrderBy(static kind => kind.Key).Select(static kind => $"{kind.Value} x {kind.Key}")));
        report.AtMost($"of {Kills} kills, saves in which loot and floor do not agree", found.Count(static one => !one.IsPaidOnce), 0, "");
        report.AtMost("next floors with a card twice or with old loot", found.Count(static one => !one.StartsClean), 0, "");
    }

    /// <summary>Prints a line at each pick, start and end; the parent kills it at one of them.</summary>
    public override bool RunChild(string[] arguments)
    {
        if (arguments is not [Child, string folder, string seed])
            return false;

        using HeadlessGame game = new(new HostOptions { Seed = ulong.Parse(seed, CultureInfo.InvariantCulture), Folder = folder });
        TowerService tower = game.Host.Get<TowerService>();
        game.GoHome();
        Messenger.AddListener(EventKey.Action_ClaimBuff, Console.WriteLine);
        for (PanelManager.Open<UITowerPreBuffChoicePanel>(); tower.CanPick; game.Host.Frame())
            game.Hands.Tap(Key.Digit1);
        while (true)
            Climb(game, tower.PresentFloor);
    }

    private static void Climb(HeadlessGame game, int floor)
    {
        Console.WriteLine();
        TowerGameController battle = TowerRuns.Start(game, floor);
        battle.GetMainActor()!.Locks.Damage.Hold();
        for (; !battle.IsFinished; game.Host.Frame())
            TowerRuns.Rush(battle);
        Console.WriteLine();
        game.LeaveResult();
    }

    private static Aftermath KillAndRestart(string folder, int seed)
    {
        using (Process victim = MoneyGame.StartChild(Child, folder, $"{seed}"))
        {
            for (int moment = 0; moment <= seed % Moments; moment++)
                _ = victim.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"The game of seed {seed} ended by itself.");
            Thread.Sleep(new Random(seed).Next(25));
            victim.Kill();
            victim.WaitForExit();
        }

        return Inspect(folder);
    }

    private static Aftermath Inspect(string folder)
    {
        using HeadlessGame game = new(new HostOptions { Folder = folder });
        TowerService tower = game.Host.Get<TowerService>();
        string state = $"{tower.Wishlist.Count} cards, {tower.PassedCount} floors{(DataManager.Save.TowerSession.IsPlaying ? ", in a floor" : "")}";
        double owed = Enumerable.Range(0, tower.PassedCount).SelectMany(tower.RewardsOf).Sum(static loot => loot.Data is ResourceData { Resource: EResource.Gold } gold ? gold.Value : 0);
        bool isPaidOnce = DataManager.Save.Resources.GetResource(EResource.Gold) == owed;

        game.GoHome();
        DungeonSessionSave run = TowerRuns.Start(game, tower.PresentFloor).GetSession();
        IEnumerable<EBuff> held = run.BuffSession.Dungeon.BuffEquipped.SelectMany(static card => Enumerable.Repeat(card.Key, card.Value.Level));
        return new Aftermath(state, isPaidOnce, run.LootData.Count == 0 && held.Order().SequenceEqual(tower.Wishlist.Order()));
    }

    private sealed record Aftermath(string State, bool IsPaidOnce, bool StartsClean);
}
