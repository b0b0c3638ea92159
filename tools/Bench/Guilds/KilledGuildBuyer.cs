using System.Data.Common;
using System.Diagnostics;
using Bench.Money;
using Dapper;
using Engine;
using Game.Data;
using Game.Guilds;
using GuildProtocol;
using GuildTools;

namespace Bench.Guilds;

/// <summary>Games that buy in the guild shop, for honour and for gems in turn, until they or their server are killed.</summary>
internal static class KilledGuildBuyer
{
    private const string Mark = "--guild-buyer";
    private const int Kills = 200;
    private const int Lanes = 4;
    private const int GameKillsPerServerKill = 5;
    private const int Riches = 10_000_000;
    private const int ItemForHonour = 0;
    private const int ItemForGems = 8;

    /// <param name="report">Gets the figures.</param>
    /// <param name="name">The name of the database.</param>
    /// <param name="server">Is killed by the first lane, so that no two do it at once.</param>
    /// <param name="connect">Opens the database past its server.</param>
    /// <param name="folder">Where the games save.</param>
    public static void Run(Report report, string name, ServerProcess server, Func<DbConnection> connect, string folder)
    {
        (int Sound, int Recovered)[] lanes = [.. ParallelEnumerable.Range(0, Lanes).WithDegreeOfParallelism(Lanes)
            .Select(lane => Survive(lane, server, connect, Path.Combine(folder, $"{lane}")))];
        report.AtLeast($"{name}: starts after {Kills} kills with prices and goods in balance", lanes.Sum(static lane => lane.Sound), Kills, "");
        report.AtLeast($"{name}: starts with a command left in the outbox", lanes.Sum(static lane => lane.Recovered), 1, "");
    }

    public static bool RunChild(string[] arguments)
    {
        if (arguments is not [Mark, var address, var folder, var player])
            return false;

        using HeadlessGames games = new();
        Host host = games.Start(player, RawClient.KeyOf(player), GuildAddress.Parse(address), folder: folder);
        (GuildOutbox outbox, ResourcesSave wallet) = (host.Get<GuildOutbox>(), host.Get<ResourcesSave>());
        IGuildActivityService activity = host.Get<IGuildActivityService>();
        if (wallet.GetResource(EResource.Gem) == 0)
            Rewards.Grant(LootParams.Of(EResource.Gem, Riches));

        int waiting = outbox.Entries.Count;
        games.RunUntil(() => outbox.Entries.Count == 0 && host.Get<IGuildConnection>().State == EGuildConnection.Connected, TimeSpan.MaxValue);
        int honour = Insist(() => activity.FetchGuildActivity(player)).Data!.GuildHonorPoint;
        Console.WriteLine($"{IsInBalance(ItemForHonour, Riches - honour) && IsInBalance(ItemForGems, Riches - wallet.GetResource(EResource.Gem))} {waiting}");

        for (int turn = 0; ; turn++)
            Insist(() => activity.BuyShopItem(turn % 2 == 0 ? ItemForHonour : ItemForGems));

        // The server is killed, too. What it has not acknowledged stays in the outbox.
        T Insist<T>(Func<Task<T>> call)
        {
            while (true)
            {
                try
                {
                    return games.Finish(host, call);
                }
                catch (Exception error) when (error is GuildUnavailableException or TimeoutException)
                {
                    // Asked again.
                }
            }
        }

        bool IsInBalance(int id, double spent) => host.Get<GuildActivityShopTable>().Require(id) is { Item.Data: ResourceData goods } item
            && spent / item.Cost.Value == wallet.GetResource(goods.Resource) / goods.Value;
    }

    private static (int Sound, int Recovered) Survive(int lane, ServerProcess server, Func<DbConnection> connect, string folder)
    {
        string player = $"buyer{lane}";
        Random moment = new(lane);
        using (RawClient founder = server.Join(player).Result)
            founder.Found(player).Wait();
        using (DbConnection database = connect())
            database.Execute("UPDATE activities SET honor = @Riches WHERE id = @player", new { Riches, player });

        int sound = 0, recovered = 0;
        for (int start = 0; start <= Kills / Lanes; start++)
        {
            using Process game = MoneyGame.StartChild(Mark, $"{server.Address}", folder, player);
            if (game.StandardOutput.ReadLine()?.Split(' ') is ["True", var waiting] && start > 0)
                (sound, recovered) = (sound + 1, recovered + (waiting == "0" ? 0 : 1));
            Thread.Sleep(moment.Next(50, 250));
            if (lane == 0 && start % GameKillsPerServerKill == 1)
            {
                server.KillAndRestart();
                Thread.Sleep(moment.Next(2000));
            }

            game.Kill();
            game.WaitForExit();
        }

        return (sound, recovered);
    }
}
