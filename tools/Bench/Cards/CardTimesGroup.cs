/*
 * Times a bot that clears the same seeded rooms with every pairing of gun and card, and once per
 * gun without a card. Run sums the seconds per pairing, then divides each sum by the bare one of
 * the same gun, so a factor below 1 means that the card saves time. Clear plays one room in a game
 * of its own, which lets the trials run in parallel.
 */
using System.Globalization;
using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Play;

namespace Bench.Cards;

/// <summary>How long the usual bot needs for the rooms of the second world with each gun and card, against the same rooms without the card.</summary>
internal sealed class CardTimesGroup : BenchGroup
{
    private const int Threads = 3;
    private const int Rooms = 48;
    private const int Dungeon = 1;
    private const double LongestRoom = 150;

    private static readonly EBuff[] Cards =
    [
        EBuff.DoubleShoot, EBuff.DoubleBarrel, EBuff.SplitShoot, EBuff.Ricochet, EBuff.PiercingAmmo, EBuff.BouncingAmmo, EBuff.BackFire, EBuff.TrackingBullet,
        EBuff.AttackUp, EBuff.AllIn,
    ];

    public override string Name => "card-times";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        string[] guns = [.. Guns.Ids];
        (string Gun, EBuff? Card)[] trials = [.. from card in Cards.Cast<EBuff?>().Prepend(null) from gun in guns select (gun, card)];
        // The null card is a key like the others and holds the bare times. All sums cover the same
        // seeds, so their quotient compares equal rooms.
        Dictionary<(string, EBuff?), double> seconds = trials.AsParallel().WithDegreeOfParallelism(Threads)
            .Select(trial => (trial, Seconds: Enumerable.Range(1, Scaled(Rooms)).Sum(seed => Clear(trial.Gun, trial.Card, (ulong)seed))))
            .ToDictionary(static one => one.trial, static one => one.Seconds);

        Console.WriteLine(MarkdownTable.Table(["", .. guns], Cards.Select(card =>
            (string[])[$"{card}", .. guns.Select(gun => (seconds[(gun, card)] / seconds[(gun, null)]).ToString("0.00", CultureInfo.InvariantCulture))])));
        // Averages the factors of the guns, not their seconds, so a slow gun weighs no more than a
        // fast one.
        report.AtLeast("time for a room with AllIn, of that without it", guns.Average(gun => seconds[(gun, EBuff.AllIn)] / seconds[(gun, null)]), 0.8, "");
    }

    private static double Clear(string gun, EBuff? card, ulong seed)
    {
        using HeadlessGame game = new(new HostOptions { Seed = seed });
        PreparedSave.Apply(game.Host, Dungeon);
        GearBalance.Swap(game.Host, EEquipment.MainWeapon, gun);
        game.StartRunAt(FightStage(seed), Dungeon);

        BaseGameplayController battle = HeadlessGame.Battle!;
        if (card is { } picked)
            battle.GetMainActor()!.BuffHandler.Cast(picked, save: false);

        Bot bot = new(BotProfile.Usual, seed);
        double start = Clock.Now;
        // A room that is not cleared in time counts with about LongestRoom seconds, so a hopeless
        // pairing still ends and shows as slow.
        while (!battle.IsStageCleared && Clock.Now < start + LongestRoom)
        {
            // Time is measured, not survival.
            ActorBase hero = battle.GetMainActor()!;
            hero.HealthHandler!.SetHealth(hero.HealthHandler.GetMaxHP());
            bot.Act(game.Hands);
            game.Host.Frame();
        }

        return Clock.Now - start;
    }

    /// <summary>The ordinary rooms in turn.</summary>
    private static int FightStage(ulong seed)
    {
        // Leaves 21 stages: 1 to 4 and 6 to 8 of each ten. Seed 1 takes index 1, which is stage 2,
        // and seed 21 wraps round to stage 1.
        int[] fights = [.. Enumerable.Range(1, 29).Where(static stage => stage % 10 is not (0 or 9 or 5))];
        return fights[(int)seed % fights.Length];
    }
}
