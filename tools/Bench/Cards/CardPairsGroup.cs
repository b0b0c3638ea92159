using System.Globalization;
using Engine;
using Game.App;
using Game.Battle;
using Game.Data;
using Play;

namespace Bench.Cards;

/// <summary>Plays the same battle with and without each card: with every gun, and in every kind of room.</summary>
internal sealed class CardPairsGroup : BenchGroup
{
    private const int Threads = 3;
    private const int Seeds = 3;

    /// <summary>Below it, a card harms its gun. Fire that hits at other moments varies by some hundredths.</summary>
    private const float Harmless = 0.95f;

    /// <summary>One enemy in front of the hero, then five around him.</summary>
    private static readonly float[] Alone = [3.5f], Crowd = [3, 5, 7, -3, -5];

    public override string Name => "card-pairs";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        EBuff[] cards;
        using (Host host = Startup.Start())
            cards = [.. DataManager.Base.Buff.Rows.Where(static row => row.Point > 0).Select(static row => row.Type)];

        report.AtMost("cards that are offered with a gun whose damage they lower", CompareGuns(cards), 0, "");
        CompareRooms(cards);
    }

    private static int CompareGuns(EBuff[] cards)
    {
        string[] guns = [.. Guns.Ids];
        Dictionary<string, (float Alone, float Crowd)> bare = guns.ToDictionary(static gun => gun, static gun => Fire(gun, null));
        var rows = InParallel(cards, card => (Card: card, Factors: guns.Select(gun =>
        {
            (float alone, float crowd) = Fire(gun, card);
            return (Gun: gun, Alone: alone / bare[gun].Alone, Crowd: crowd / bare[gun].Crowd);
        }).ToArray()));

        Console.WriteLine("Damage with a card against that without it: one enemy, then five around the hero\n");
        Console.WriteLine(MarkdownTable.Table(["", .. guns], rows.Select(static row =>
            (string[])[$"{row.Card}", .. row.Factors.Select(static factor => string.Create(CultureInfo.InvariantCulture, $"{factor.Alone:0.00} {factor.Crowd:0.00}"))])));

        // All In halves the enemies' health in return, which targets of this practice do not notice.
        using Host host = Startup.Start();
        return rows.Where(static row => row.Card != EBuff.AllIn).Sum(static row => row.Factors.Count(factor =>
            Math.Min(factor.Alone, factor.Crowd) < Harmless
            && !DataManager.Base.HeroExceptionBuff.Excludes(new CardUser(EHero.NormalHero, factor.Gun), row.Card)));
    }

    private static (float Alone, float Crowd) Fire(string gun, EBuff? card) => (TargetPractice.Measure(gun, card, Alone), TargetPractice.Measure(gun, card, Crowd));

    private static void CompareRooms(EBuff[] cards)
    {
        List<string>[] bare = [.. InParallel([.. from room in RoomTrial.All from seed in Enumerable.Range(1, Seeds) select (room, seed)], static trial =>
        {
            List<string> states = [];
            trial.room.Play((ulong)trial.seed, null, state =>
            {
                states.Add(state);
                return true;
            });
            return states;
        })];

        IEnumerable<string[]> rows = InParallel(cards, card =>
            (string[])[$"{card}", .. RoomTrial.All.Select((room, index) => Enumerable.Range(1, Seeds).Any(seed => Changes(room, seed, card, bare[index * Seeds + seed - 1])) ? "" : "x")]);

        Console.WriteLine("\nx: the card changed nothing in this kind of room\n");
        Console.WriteLine(MarkdownTable.Table(["", .. RoomTrial.All.Select(static room => room.Name)], rows));
    }

    private static bool Changes(RoomTrial room, int seed, EBuff card, List<string> bare)
    {
        int index = 0;
        bool isSame = true;
        room.Play((ulong)seed, card, state => isSame = index < bare.Count && bare[index++] == state);
        return !isSame;
    }

    private static IEnumerable<TResult> InParallel<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> measure) =>
        items.AsParallel().AsOrdered().WithDegreeOfParallelism(Threads).Select(measure).ToArray();
}
