using System.Data.Common;
using Dapper;
using GuildProtocol;
using GuildTools;

namespace Bench.Guilds;

/// <summary>
/// Fifty real games send random commands to the servers of one database while connections are cut, servers are killed, the
/// database crashes and the week turns. Twenty of them stay in two guilds, so that their points and chat can be counted; the
/// others roam.
/// </summary>
/// <param name="connect">Opens the database past its servers.</param>
/// <param name="postgres">Null for SQLite, which dies with its server.</param>
internal sealed class GuildStorm(string name, ServerProcess[] servers, Func<DbConnection> connect, PostgresCluster? postgres = null) : IDisposable
{
    private const int Players = 50;
    private const int LoyalPlayers = 20;
    private const int Commands = 20_000;
    private const int Kills = 100;
    private const int KillsPerCrash = 10;

    private readonly HeadlessGames games = new();
    private readonly List<StormPlayer> players = [];
    private readonly Random dice = new(1);

    public void Run(Report report)
    {
        List<string> homes = [];
        for (int number = 0; number < Players; number++)
        {
            (string id, string? home) = Task.Run(() => Enrol(number, homes)).Result;
            players.Add(Start(id, home, servers[number / 2 % servers.Length]));
        }

        Storm();
        TurnWeek();
        Storm();

        // Listeners on the other server hear of the last commands a moment later.
        games.RunUntil(static () => false, TimeSpan.FromSeconds(3));
        List<string> faults = Task.Run(FindFaults).Result;
        faults.ForEach(Console.WriteLine);
        report.AtLeast($"{name}: chat messages acknowledged in {Commands} commands and {Kills} kills", players.Sum(static player => player.AcknowledgedChat.Count), 1000, "");
        report.AtMost($"{name}: commands lost or doubled, records or listeners that disagree", faults.Count, 0, "");
    }

    public void Dispose() => games.Dispose();

    private async Task<(string Id, string? Home)> Enrol(int number, List<string> homes)
    {
        using RawClient client = await servers[0].Join($"storm{number}");
        if (number < 2)
            homes.Add(await client.Found($"Home {number}"));
        else if (number < LoyalPlayers)
            await client.Do(new AddMember(client.Id, homes[number % 2]));
        return (client.Id, number < LoyalPlayers ? homes[number % 2] : null);
    }

    private StormPlayer Start(string id, string? home, ServerProcess server)
    {
        StormPlayer player = new(games.Start(id, RawClient.KeyOf(id), server.Address), id, home, dice);
        player.Listen();
        return player;
    }

    /// <summary>Half of the commands and kills, and some crashes of the database.</summary>
    private void Storm()
    {
        Settle();
        for (int kill = 0; kill < Kills / 2; kill++)
        {
            for (int sent = 0; sent < Commands / Kills; sent++)
                ActOnce();

            if (postgres != null && kill % KillsPerCrash == 0)
            {
                postgres.Crash();
                games.RunUntil(static () => false, TimeSpan.FromSeconds(1));
                postgres.Start();
            }

            servers[kill % servers.Length].KillAndRestart();
        }

        Settle();
    }

    private void ActOnce()
    {
        games.RunUntil(() => players.Exists(static player => !player.IsBusy), TimeSpan.MaxValue);
        StormPlayer[] idle = [.. players.Where(static player => !player.IsBusy)];
        StormPlayer actor = idle[dice.Next(idle.Length)], other = players[dice.Next(Players)];
        string? otherGuild = GuildJson.Read<Member>(other.HeardRecords.GetValueOrDefault(new RecordPath(ENode.Member, other.Id)))?.GuildId;
        actor.Host.Enter();
        actor.Act(other.Id, string.IsNullOrEmpty(otherGuild) ? "none" : otherGuild);
    }

    private void Settle()
    {
        if (!games.RunUntil(() => players.TrueForAll(static player => player.IsSettled), TimeSpan.FromSeconds(90)))
            throw new TimeoutException("A game did not come back, or its outbox did not empty.");
    }

    /// <summary>The servers keep the real date, so the database is put back into last week; they race to notice it.</summary>
    private void TurnWeek()
    {
        using (DbConnection database = connect())
            database.Execute("UPDATE counters SET value = value - @week WHERE name = 'week'", new { week = TimeSpan.FromDays(7).Ticks });
        games.RunUntil(static () => false, 2 * GuildStore.Store.MaintenanceInterval);
        players.ForEach(static player => player.Donated = 0);
    }

    private async Task<List<string>> FindFaults()
    {
        List<string> faults = [];
        using DbConnection database = connect();
        Dictionary<string, Guild> guilds = Stored<Guild>("guilds ORDER BY id").ToDictionary(static guild => guild.GuildId!);
        List<Member> members = Stored<Member>("members");
        Expect("the seats", members.Where(static member => member.GuildId != "").Select(static member => $"{member.GuildId} {member.PlayerId}").Order(),
            guilds.Values.SelectMany(static guild => guild.GuildMembers.Select(id => $"{guild.GuildId} {id}")).Order());
        Expect("the guilds whose leader is no member", [], guilds.Values.Where(static guild => !guild.GuildMembers.Contains(guild.GuildCreatorUID!)).Select(static guild => guild.GuildId));

        foreach (StormPlayer player in players)
        {
            using RawClient reader = await RawClient.Open(new Game.Guilds.RemoteLink(servers[0].Address));
            await reader.Do(reader.Greeting(player.Id, isForeground: false));
            foreach ((RecordPath path, string? heard) in player.HeardRecords)
                Expect($"{path} as {player.Id} knows it", [(await reader.Do(new ReadRecord(path))).Json], [heard]);
            if (player.Home == null)
                continue;

            List<string?> chat = Stored<Message>($"chat WHERE guild_id = '{player.Home}' ORDER BY number").ConvertAll(static message => message.Content);
            Expect($"the chat of {player.Id}", chat, player.HeardChat);
            Expect($"the log of {player.Id}", database.Query<string>($"SELECT json FROM guild_log WHERE guild_id = '{player.Home}' ORDER BY number"), player.HeardLog);
            Expect($"the messages of {player.Id}", player.AcknowledgedChat, chat.Where(player.AcknowledgedChat.Contains!));
            Expect($"the points of {player.Id}", [$"{player.Donated}"], [$"{(await reader.Read<GuildActivityPackage>(ENode.GuildActivity, player.Id))!.GuildPoint}"]);
        }

        return faults;

        List<T> Stored<T>(string rows) => [.. database.Query<string>($"SELECT json FROM {rows}").Select(static json => GuildJson.Read<T>(json)!)];

        void Expect(string what, IEnumerable<string?> expected, IEnumerable<string?> found)
        {
            if (!expected.SequenceEqual(found))
                faults.Add($"Wrong: {what}. Missing: {string.Join(", ", expected.Except(found).Take(3))}. Surplus: {string.Join(", ", found.Except(expected).Take(3))}.");
        }
    }
}
