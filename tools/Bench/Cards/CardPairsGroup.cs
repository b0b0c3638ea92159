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

    /// <summary>One enemy in front of the hero, then five around him.</summary>
    private static readonly float[] Alone = [3.5f], Crowd = [3, 5, 7, -3, -5];

    public override string Name => "card-pairs";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        EBuff[] cards;
        using (Host host = Startup.Start())
            cards = [.. DataManager.Base.Buff.Rows.Where(static row => row.Point > 0).Select(static row => row.Type)];

        CompareGuns(cards);
        CompareRooms(cards);
    }

    private static void CompareGuns(EBuff[] cards)
    {
        string[] guns = [.. Guns.Ids];
        Dictionary<string, (float Alone, float Crowd)> bare = guns.ToDictionary(static gun => gun, static gun => Fire(gun, null));
        IEnumerable<string[]> rows = InParallel(cards, card => (string[])[$"{card}", .. guns.Select(gun =>
        {
            (float alone, float crowd) = Fire(gun, card);
            return string.Create(CultureInfo.InvariantCulture, $"{alone / bare[gun].Alone:0.00} {crowd / bare[gun].Crowd:0.00}");
        })]);

        Console.WriteLine("Damage with a card against that without it: one enemy, then five around the hero\n");
        Console.WriteLine(MarkdownTable.Table(["", .. guns], rows));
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
