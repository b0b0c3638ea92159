using Game.Visuals;
using Play;

namespace Bench.Worlds;

/// <summary>The usual player's whole game without a purchase or an ad. An exception ends the group with an error.</summary>
internal sealed class CareerGroup : BenchGroup
{
    private const int MostDays = 60;

    public override string Name => "career";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using Playthrough game = new(BotProfile.Usual, seed: 1);
        while (game.Diary.Worlds.Count < Backdrop.WorldCount && game.Diary.Days < MostDays)
        {
            game.PlayDay();
            Console.WriteLine(game);
        }

        Console.WriteLine($"\n{PlaythroughTables.Of(game.Diary)}");
        report.AtLeast($"worlds won in {game.Diary.Days} days", game.Diary.Worlds.Count, Backdrop.WorldCount, "");
        report.AtMost("battles that stood still or failed", game.Diary.Standstills.Count, 0, "");
    }
}
