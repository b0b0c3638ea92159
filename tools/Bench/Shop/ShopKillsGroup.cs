using System.Diagnostics;
using Bench.Money;

namespace Bench.Shop;

/// <summary>Kills a <see cref="Shopper"/> at random moments of chests, boxes, purchases and claims.</summary>
internal sealed class ShopKillsGroup : BenchGroup
{
    private const string Mark = "--shopper";
    private const int Lanes = 3;
    private const int Kills = 300;

    public override string Name => "shop-kills";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();
        int[] steps = [.. ParallelEnumerable.Range(1, Kills).WithDegreeOfParallelism(Lanes).Select(seed => KillAndRestart(folder[$"{seed}"], seed))];
        report.AtLeast("kills after which every price is there with its goods, once", steps.Count(static step => step >= 0), Kills, "");
        report.AtLeast("steps that those saves had kept", steps.Where(static step => step > 0).Sum(), Kills, "");
    }

    public override bool RunChild(string[] arguments)
    {
        if (arguments is not [Mark, var folder, var seed])
            return false;

        using Shopper shopper = new(ulong.Parse(seed), folder) { IsPaced = true };
        while (true)
        {
            Console.WriteLine("step");
            shopper.Step();
        }
    }

    /// <summary>
    /// The same seed plays the same steps, so a twin that is not killed lists every state that lies between two whole steps.
    /// Returns the step whose state the restarted game has, or -1 if it has none of them.
    /// </summary>
    private static int KillAndRestart(string folder, int seed)
    {
        int begun;
        using (Process child = MoneyGame.StartChild(Mark, folder, $"{seed}"))
        {
            child.StandardOutput.Peek();
            Thread.Sleep(new Random(seed).Next(50, 1500));
            child.Kill();
            begun = child.StandardOutput.ReadToEnd().Count(static letter => letter == '\n');
            child.WaitForExit();
        }

        string found = Shopper.HoldingsAfterRestart(folder);
        using Shopper twin = new((ulong)seed, $"{folder}-twin");
        for (int step = 0; step <= begun; step++, twin.Step())
        {
            if (Shopper.Holdings() == found)
                return step;
        }

        Console.WriteLine($"seed {seed}, killed in step {begun}: {found}");
        return -1;
    }
}
