using System.Diagnostics;
using Engine;
using Game.Data;
using Game.Online;

namespace Bench.Money;

/// <summary>
/// A game that buys gems until it is killed. Each order has another amount as its context, so the wallet shows whether every
/// payment was granted once and with the right context.
/// </summary>
internal static class KilledBuyer
{
    public const string Mark = "--buyer";

    private const string Product = "numbered_gems";

    /// <summary>The child process. It prints what it finds at its start, each order, and each delivery before it is saved.</summary>
    public static void Play(string folder, int firstAmount)
    {
        using Host host = MoneyGame.Start(folder);
        UserSave user = DataManager.Save.User;
        DemoStore store = host.Get<DemoStore>();
        bool isStarted = false;
        host.Get<PurchaseGrants>().Add(Product, static _ => true, context =>
        {
            if (isStarted)
                Console.WriteLine($"paid {context}");
            return Rewards.Grant(LootParams.Of(EResource.Gem, int.Parse(context)));
        });
        host.Get<IAPManager>().Init([new IAPPackage(Product, PurchaseType.Consumable, 1)]);

        int waiting = store.Unconfirmed.Count(transaction => !user.HasTransaction(transaction.Id));
        MoneyGame.StartServices(host);
        Console.WriteLine($"{waiting} {user.IAP_Count} {DataManager.Save.Resources.GetResource(EResource.Gem)}");
        isStarted = true;

        for (int amount = firstAmount; ; amount++)
        {
            bool isAnswered = false;
            Console.WriteLine($"ordered {amount}");
            host.Get<IAPManager>().BuyProduct(Product, $"{amount}", _ => isAnswered = true);
            MoneyGame.PlayUntil(host, () =>
            {
                MoneyGame.TryPress(amount % 5 == 0 ? "ButtonStoreCancel" : "ButtonStoreGet");
                return isAnswered;
            });
        }
    }

    public static Result Survive(string folder, int kills, int seed)
    {
        Random moment = new(seed);
        HashSet<int> paid = [];
        int good = 0, recovered = 0, lastOrder = 0;
        for (int start = 0; start <= kills; start++)
        {
            using Process game = MoneyGame.StartChild(Mark, folder, $"{lastOrder + 1}");
            long[] found = Array.ConvertAll(game.StandardOutput.ReadLine()?.Split(' ') ?? ["0", "-1", "-1"], long.Parse);

            // A payment that the store had taken and the game had not saved belongs to the last order.
            if (found[0] > 0)
            {
                paid.Add(lastOrder);
                recovered++;
            }

            if (start > 0 && found[1] == paid.Count && found[2] == paid.Sum(static amount => (long)amount))
                good++;

            game.StandardOutput.Peek();
            Thread.Sleep(moment.Next(400));
            game.Kill();
            foreach (string[] words in game.StandardOutput.ReadToEnd().Split('\n').Select(static line => line.Split(' ')))
            {
                if (words is ["ordered", var order])
                    lastOrder = int.Parse(order);
                else if (words is ["paid", var amount])
                    paid.Add(int.Parse(amount));
            }

            game.WaitForExit();
        }

        return new Result(good, paid.Count, recovered);
    }

    public readonly record struct Result(int GoodStarts, int Purchases, int Recovered);
}
