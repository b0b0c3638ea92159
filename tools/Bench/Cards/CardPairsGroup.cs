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

    /// <summary>A card that gives most guns this much more damage has to give the others some, too.</summary>
    private const float Strong = 1.05f, Helpful = 1.01f;

    /// <summary>One enemy in front of the hero, then five around him: three in the line of fire, as some guns pierce the first two anyway.</summary>
    private static readonly float[] Alone = [3.5f], Crowd = [3, 4, 5, -4, -5];

    public override string Name => "card-pairs";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        EBuff[] cards;
        using (Host host = Startup.Start())
            cards = [.. DataManager.Base.Buff.Rows.Where(static row => row.Point > 0).Select(static row => row.Type)];

        CompareGuns(report, cards);
        CompareRooms(cards);
    }

    private static void CompareGuns(Report report, EBuff[] cards)
    {
        string[] guns = [.. Guns.Ids];
        Dictionary<string, (float Alone, float Crowd)> bare = guns.ToDictionary(static gun => gun, static gun => Fire(gun, null));
        Pair[][] rows = InParallel(cards, card => guns.Select(gun =>
        {
            (float alone, float crowd) = Fire(gun, card);
            return new Pair(card, gun, alone / bare[gun].Alone, crowd / bare[gun].Crowd);
        }).ToArray());

        using Host host = Startup.Start();
        Console.WriteLine("Damage with a card against that without it: one enemy, then five around the hero. In brackets: never offered together\n");
        Console.WriteLine(MarkdownTable.Table(["", .. guns], rows.Select(static row => (string[])[$"{row[0].Card}", .. row.Select(static pair => $"{pair}")])));

        // All In halves the enemies' health in return, which targets of this practice do not notice.
        report.AtMost("cards that are offered with a gun whose damage they lower", rows.Sum(static row =>
            row.Count(static pair => pair is { IsOffered: true, Card: not EBuff.AllIn } && Math.Min(pair.Alone, pair.Crowd) < Harmless)), 0, "");
        report.AtMost("cards that strengthen most guns, but not one that they are offered with", rows.Sum(static row =>
            row.Select(static pair => pair.Best).Order().ElementAt(row.Length / 2) < Strong ? 0 : row.Count(static pair => pair.IsOffered && pair.Best < Helpful)), 0, "");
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

    private static TResult[] InParallel<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> measure) =>
        items.AsParallel().AsOrdered().WithDegreeOfParallelism(Threads).Select(measure).ToArray();

    /// <summary>A card and a gun, and what the card does to the gun's damage.</summary>
    private sealed record Pair(EBuff Card, string Gun, float Alone, float Crowd)
    {
        public float Best => Math.Max(Alone, Crowd);

        /// <summary>Needs a host.</summary>
        public bool IsOffered => !DataManager.Base.HeroExceptionBuff.Excludes(new CardUser(EHero.NormalHero, Gun), Card);

        public override string ToString()
        {
            string factors = string.Create(CultureInfo.InvariantCulture, $"{Alone:0.00} {Crowd:0.00}");
            return IsOffered ? factors : $"({factors})";
        }
    }
}
