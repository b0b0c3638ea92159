using System.Collections.Concurrent;
using System.Data.Common;
using Dapper;
using Npgsql;

namespace Guilds.Tests;

/// <summary>The rules of the store; each engine runs all of them.</summary>
public abstract class StoreTests(bool usesPostgres) : IAsyncDisposable
{
    private readonly TestSite site = new(usesPostgres);

    public ValueTask DisposeAsync()
    {
        GC.SuppressFinalize(this);
        return site.DisposeAsync();
    }

    [Fact]
    public async Task Membership_changes_keep_guild_members_requests_activity_and_log_together()
    {
        (RawClient ada, RawClient bob, RawClient cy) = (await site.Join("ada"), await site.Join("bob", 1), await site.Join("cy"));
        (string guild, string other) = (await ada.Found("Foxes", EGuildJoin.RequestJoin), await cy.Found("Owls"));
        await bob.Do(new SendRequest("bob", guild));
        await bob.Do(new SendRequest("bob", other));
        await ada.Do(new AddMember("bob", guild));
        Assert.Empty((await bob.Get<List<GuildRequest>>(new ReadRequestsFrom("bob")))!);

        await bob.Do(new Donate(5));
        await bob.Do(new PutMember("bob", "A name that is far too long to keep", 11));
        Assert.Equal(guild, (await ada.Read<Member>(ENode.Member, "bob"))!.GuildId);
        await ada.Do(new KickMember("ada", guild, "bob"));
        Assert.Null(await bob.Read<GuildActivityPackage>(ENode.GuildActivity, "bob"));
        Assert.Equal(5, (await bob.Read<Guild>(ENode.Guild, guild))!.GuildPoint);
        Assert.Equal(
            ["""{"context":["ADA","Foxes"],"type":"CreateGuild"}""", """{"context":["BOB"],"type":"AcceptJoin"}""", """{"context":["ADA","A name that is far too l"],"type":"Kick"}"""],
            (await ada.Get<List<Entry>>(new ReadEntries(new RecordPath(ENode.GuildLog, guild), 200)))!.Select(static entry => entry.Json));

        await bob.Do(new SendRequest("bob", guild));
        Assert.Equal(GuildFailures.Deleted, (await ada.Do(new DeleteGuild("ada", guild))).Message);
        Assert.Equal("", (await bob.Read<Member>(ENode.Member, "ada"))!.GuildId);
        Assert.Empty((await bob.Get<List<GuildRequest>>(new ReadRequestsFrom("bob")))!);
    }

    [Fact]
    public async Task Each_broken_rule_has_its_text()
    {
        (RawClient ada, RawClient bob, RawClient cy, RawClient low) = (await site.Join("ada"), await site.Join("bob"), await site.Join("cy"), await site.Join("low", level: 1));
        (string guild, string other) = (await ada.Found("Foxes", minLevel: 5), await cy.Found("Owls"));
        await bob.Do(new AddMember("bob", guild));

        (RawClient Sender, Request Request, string Text)[] cases =
        [
            (bob, new AddMember("bob", "none"), "Not Found Guild Id"),
            (bob, new AddMember("bob", guild), "This user is already in this guild"),
            (bob, new AddMember("bob", other), GuildFailures.AlreadyInAGuild),
            (bob, new CreateGuild(new Guild { GuildCreatorUID = "bob", GuildName = "Second" }), GuildFailures.AlreadyInAGuild),
            (low, new AddMember("low", guild), GuildFailures.LevelTooLow),
            (ada, new AddMember("low", guild), GuildFailures.NoRequest),
            (ada, new AddMember("nobody", guild), "Not Found Member"),
            (bob, new SendRequest("bob", other), GuildFailures.AlreadyInAGuild),
            (low, new SendRequest("low", "none"), "Not_Found_Guild"),
            (low, new LeaveGuild("low", guild), "User not in guild"),
            (ada, new LeaveGuild("ada", guild), GuildFailures.LeaderStays),
            (bob, new KickMember("bob", guild, "bob"), "You are not creator"),
            (ada, new KickMember("ada", guild, "ada"), "You cannot not kick yourself"),
            (ada, new KickMember("ada", guild, "cy"), "Not In Guild"),
            (ada, new PromoteMember("ada", guild, "cy"), "Not In Guild"),
            (bob, new DeleteGuild("bob", guild), "You are not creator"),
            (ada, new DeleteGuild("ada", "none"), "Not found Guild"),
            (low, new ReadGuildOf("low"), "You are not in any guild"),
            (low, new Donate(1), "You are not in any guild"),
            (bob, new DeleteActivity("bob"), GuildFailures.AlreadyInAGuild),
            (bob, new ClaimCrate(0), GuildFailures.NotEnough),
            (bob, new ClaimMilestone(0), GuildFailures.NotEnough),
            (bob, new BuyShopItem(0), GuildFailures.NotEnough),
        ];
        foreach ((RawClient sender, Request request, string text) in cases)
            Assert.Equal((request, Answer.Failure(text)), (request, await sender.Ask(request)));
    }

    [Fact]
    public async Task A_founder_brings_no_members_or_points_and_a_search_ignores_field_names()
    {
        (RawClient ada, RawClient bob) = (await site.Join("ada"), await site.Join("bob"));
        await ada.Do(new CreateGuild(new Guild { GuildCreatorUID = "ada", GuildName = "Foxes", GuildDescription = "100% sly", GuildMembers = ["bob"], GuildPoint = 900 }));
        await bob.Found("Owls");

        Assert.Equal(["Foxes ada 0", "Owls bob 0"], await Names(new ReadGuildPage(0, 10)));
        Assert.Equal(["Owls bob 0"], await Names(new ReadGuildPage(1, 10)));
        foreach ((string text, int count) in ((string, int)[])[("Guild", 0), ("foxes", 0), ("Fox", 1), ("%", 1), ("bob", 0), ("' OR 1=1 --", 0)])
            Assert.Equal((text, count), (text, (await Names(new SearchGuilds(text))).Length));

        async Task<string[]> Names(Query query) =>
            [.. (await ada.Get<List<Guild>>(query))!.Select(static guild => $"{guild.GuildName} {string.Join(' ', guild.GuildMembers)} {guild.GuildPoint}")];
    }

    /// <summary>Each mark would let two different names look the same.</summary>
    [Theory]
    [InlineData("zero-width space", 0x200B)]
    [InlineData("zero-width joiner", 0x200D)]
    [InlineData("word joiner", 0x2060)]
    [InlineData("byte order mark", 0xFEFF)]
    [InlineData("soft hyphen", 0x00AD)]
    [InlineData("grapheme joiner", 0x034F)]
    [InlineData("variation selector", 0xFE0F)]
    [InlineData("Hangul filler", 0x3164)]
    [InlineData("empty Braille pattern", 0x2800)]
    [InlineData("tag letter", 0xE0041)]
    [InlineData("line separator", 0x2028)]
    [InlineData("private letter", 0xE000)]
    [InlineData("right-to-left mark", 0x200F)]
    [InlineData("Arabic letter mark", 0x061C)]
    [InlineData("right-to-left override", 0x202E)]
    [InlineData("right-to-left isolate", 0x2067)]
    public async Task A_guild_name_with_an_invisible_mark_is_refused_and_a_player_name_loses_it(string mark, int letter)
    {
        RawClient ada = await site.Join("ada");
        string copy = $"Fo{char.ConvertFromUtf32(letter)}x";

        Assert.Equal((mark, EOutcome.Refused), (mark, (await ada.Ask(new CreateGuild(new Guild { GuildCreatorUID = "ada", GuildName = copy }))).Outcome));
        await ada.Do(new PutMember("ada", copy, 1));
        Assert.Equal("Fox", (await ada.Read<Member>(ENode.Member, "ada"))!.Name);
        await ada.Found("Füchse 狐 שועלים 🦊");
    }

    [Fact]
    public async Task A_guild_and_a_player_keep_their_newest_requests_also_if_there_were_thousands()
    {
        const int kept = GuildLimits.MembersPerRead, before = 3 * kept;
        (RawClient ada, RawClient bob) = (await site.Join("ada"), await site.Join("bob"));
        string guild = await ada.Found("Foxes", EGuildJoin.RequestJoin);
        await bob.Do(new SendRequest("bob", guild));
        await site.Stop();
        using (DbConnection database = await site.OpenDatabase())
        {
            DateTime now = site.Time.GetUtcNow().UtcDateTime;
            GuildRequest[] old = [.. Enumerable.Range(1, before).SelectMany(number => new GuildRequest[] { new($"p{number}", guild, now.AddSeconds(number)), new("bob", $"g{number}", now.AddSeconds(number)) })];
            await database.ExecuteAsync("INSERT INTO requests (guild_id, player_id, json) VALUES (@GuildId, @MemberId, @json)", old.Select(static one => new { one.GuildId, one.MemberId, json = GuildJson.Write(one) }));
            await database.ExecuteAsync("DELETE FROM migrations WHERE number = (SELECT MAX(number) FROM migrations)");
        }

        (ada, bob) = (await site.Join("ada"), await site.Join("bob"));
        Assert.Equal(Enumerable.Range(before - kept + 1, kept).Select(static number => $"p{number}").Order(), (await Applicants()).Order());
        Assert.Equal(kept, (await bob.Get<List<GuildRequest>>(new ReadRequestsFrom("bob")))!.Count);

        site.Time.Advance(TimeSpan.FromDays(1));
        await bob.Do(new SendRequest("bob", guild));
        Assert.Equal(["bob"], (await Applicants()).Except(Enumerable.Range(before - kept + 2, kept - 1).Select(static number => $"p{number}")));
        Assert.Equal(kept, (await bob.Get<List<GuildRequest>>(new DeleteAllRequests("bob")))!.Count);

        async Task<IEnumerable<string>> Applicants() => (await ada.Read<RequestsToGuild>(ENode.GuildRequest, guild))!.Requests.Keys;
    }

    [Fact]
    public async Task Servers_start_through_tcp_and_a_socket_however_long_a_migration_takes()
    {
        Assert.SkipUnless(usesPostgres, "SQLite lets each command finish.");
        await site.Server();
        Task<Store[]> starting;
        await using (DbConnection other = await site.OpenDatabase())
        {
            await other.ExecuteAsync("BEGIN; LOCK TABLE migrations");
            string folder = await other.ExecuteScalarAsync<string>("SHOW unix_socket_directories") ?? "";
            bool hasSocket = File.Exists($"{folder}/.s.PGSQL.{await other.ExecuteScalarAsync<string>("SHOW port")}");
            starting = Task.WhenAll(Start(), Start(hasSocket ? $"Host={folder}" : ""));
            await Task.Delay(TimeSpan.FromSeconds(1.5), TestContext.Current.CancellationToken);
        }

        foreach (Store store in await starting)
            await store.DisposeAsync();

        Task<Store> Start(string setting = "") =>
            Store.Open(new PostgreSqlDatabase($"{TestSite.Postgres};Command Timeout=1;{setting}", site.Root), site.Time, GuildLimits.Default, static _ => { });
    }

    [Fact]
    public async Task The_last_seat_goes_to_one_player_and_concurrent_donations_add_up()
    {
        List<RawClient> players = await site.JoinMany(45);
        string guild = await players[0].Found("Foxes");
        foreach (RawClient member in players[1..29])
            await member.Do(new AddMember(member.Id, guild));

        Answer[] joins = await Task.WhenAll(players[29..].Select(player => player.Ask(new AddMember(player.Id, guild))));
        await Task.WhenAll(players[..29].SelectMany(static member => Enumerable.Range(0, 5).Select(_ => member.Do(new Donate(3)))));

        Assert.Equal(15, joins.Count(static answer => answer.Message == GuildFailures.Full));
        Guild stored = (await players[0].Read<Guild>(ENode.Guild, guild))!;
        Assert.Equal((30, 29 * 15), (stored.GuildMembers.Count, stored.GuildPoint));
    }

    [Fact]
    public async Task Commands_that_come_together_succeed_or_fail_each_for_itself()
    {
        List<RawClient> players = await site.JoinMany(20);
        string guild = await players[0].Found("Foxes");
        await Task.WhenAll(players[1..].Select(member => member.Do(new AddMember(member.Id, guild))));

        Answer[] answers = await Task.WhenAll(players.SelectMany(static member =>
            new Request[] { new Donate(1), new ClaimCrate(99), new Donate(1), new LeaveGuild(member.Id, "none") }.Select(member.Ask)));

        Assert.Equal([EOutcome.Success, EOutcome.Refused, EOutcome.Success, EOutcome.Failure], answers.Take(4).Select(static answer => answer.Outcome));
        Assert.Equal(40, answers.Count(static answer => answer.Outcome == EOutcome.Success));
        Assert.Equal(40, (await players[0].Read<Guild>(ENode.Guild, guild))!.GuildPoint);
    }

    [Fact]
    public async Task Of_two_leaders_one_gets_the_player_and_a_crate_pays_once()
    {
        (RawClient ada, RawClient cy, RawClient bob) = (await site.Join("ada"), await site.Join("cy", 1), await site.Join("bob"));
        string[] guilds = [await ada.Found("Foxes"), await cy.Found("Owls")];
        await Task.WhenAll(guilds.Select(guild => bob.Do(new SendRequest("bob", guild))));
        Assert.Single(await Task.WhenAll(ada.Ask(new AddMember("bob", guilds[0])), cy.Ask(new AddMember("bob", guilds[1]))), IsSuccess);

        List<RawClient> devices = [];
        for (int i = 0; i < 10; i++)
            devices.Add(await site.Join("bob", i % 2));
        Donate repeated = new(5);
        await Task.WhenAll(devices.Select(device => device.Do(repeated)));
        Assert.Single(await Task.WhenAll(devices.Select(static device => device.Ask(new ClaimCrate(0)))), IsSuccess);

        GuildActivityPackage activity = (await bob.Read<GuildActivityPackage>(ENode.GuildActivity, "bob"))!;
        Assert.Equal((5, 20), (activity.GuildPoint, activity.GuildHonorPoint));

        static bool IsSuccess(Answer answer) => answer.Outcome == EOutcome.Success;
    }

    [Fact]
    public async Task The_week_turns_once_before_the_first_command_and_keeps_honour_and_paid_answers()
    {
        (RawClient ada, RawClient again) = (await site.Join("ada"), await site.Join("ada", 1));
        string guild = await ada.Found("Foxes");
        Donate early = new(20);
        await ada.Do(early);
        await ada.Do(new ClaimMilestone(0));

        site.Time.Advance(TimeSpan.FromDays(30));
        await ada.Do(new Donate(6));
        await (await site.Server(1)).Maintain();
        await again.Do(early);
        await again.Do(new CreateActivity("ada"));
        await again.Do(new ClaimMilestone(0));

        Assert.Equal(6, (await ada.Read<Guild>(ENode.Guild, guild))!.GuildPoint);
        Assert.Equal(
            """{"memberId":"ada","GuildPoint":6,"GuildHonorPoint":40,"guildCrateClaimed":[],"Milestone":{"Tracker":{"ContributeGuildPoint":6},"Claimed":[0]}}""",
            (await ada.Do(new ReadRecord(new RecordPath(ENode.GuildActivity, "ada")))).Json);
    }

    [Fact]
    public async Task Answers_end_by_age_and_the_chat_stays()
    {
        RawClient ada = await site.Join("ada");
        string guild = await ada.Found("Foxes");
        Command[] commands = [new Donate(5), new SendMessage("ada", guild, "hello")];

        Assert.Equal((5, 1), await RepeatAfter(days: 0));
        Assert.Equal((5, 1), await RepeatAfter(days: 0.9));
        Assert.Equal((5, 2), await RepeatAfter(days: 1));
        Assert.Equal((0, 3), await RepeatAfter(days: 178));
        Assert.Equal((5, 4), await RepeatAfter(days: 1.1));

        async Task<(int Points, int Messages)> RepeatAfter(double days)
        {
            site.Time.Advance(TimeSpan.FromDays(days));
            await (await site.Server()).Maintain();
            foreach (Command command in commands)
                await ada.Do(command);
            return ((await ada.Read<Guild>(ENode.Guild, guild))!.GuildPoint, (await ada.Get<List<Entry>>(new ReadEntries(new RecordPath(ENode.Chat, guild), 10)))!.Count);
        }
    }

    [Fact]
    public async Task A_command_that_changed_nothing_may_run_again_after_a_day()
    {
        RawClient ada = await site.Join("ada");
        Donate command = new(5);
        Assert.Equal(GuildFailures.NotInAnyGuild, (await ada.Ask(command)).Message);

        await ada.Found("Foxes");
        Assert.Equal(EOutcome.Failure, (await ada.Ask(command)).Outcome);
        site.Time.Advance(TimeSpan.FromDays(1.1));
        await (await site.Server()).Maintain();
        await ada.Do(command);
    }

    [Fact]
    public async Task Commands_that_wait_for_one_guild_leave_the_database_to_others()
    {
        Assert.SkipUnless(usesPostgres, "SQLite has one writer for all.");
        (RawClient ada, RawClient bob) = (await site.Join("ada"), await site.Join("bob"));
        string guild = await ada.Found("Foxes");
        List<RawClient> members = [ada];
        while (members.Count < 25)
        {
            members.Add(await site.Join($"member{members.Count}"));
            await members[^1].Do(new AddMember(members[^1].Id, guild));
        }

        Task<Answer>[] donations;
        await using (await site.LockGuild(guild))
        {
            donations = [.. members.Select(static member => member.Do(new Donate(1)))];
            await Task.Delay(TimeSpan.FromSeconds(0.5), TestContext.Current.CancellationToken);
            await bob.Found("Owls").WaitAsync(TimeSpan.FromSeconds(2), TestContext.Current.CancellationToken);
        }

        await Task.WhenAll(donations);
    }

    [Fact]
    public async Task A_clock_that_was_ahead_does_not_stop_the_weekly_reset()
    {
        RawClient ada = await site.Join("ada");
        string guild = await ada.Found("Foxes");
        DateTimeOffset now = site.Time.GetUtcNow();
        site.Time.AdjustTime(now.AddDays(100));
        await (await site.Server()).Maintain();

        site.Time.AdjustTime(now);
        await ada.Do(new Donate(6));
        await (await site.Server()).Maintain();
        Assert.Equal(6, (await ada.Read<Guild>(ENode.Guild, guild))!.GuildPoint);
        site.Time.Advance(TimeSpan.FromDays(7));
        await (await site.Server()).Maintain();
        Assert.Equal(0, (await ada.Read<Guild>(ENode.Guild, guild))!.GuildPoint);
    }

    [Fact]
    public async Task Servers_take_the_time_of_a_shared_database()
    {
        Assert.SkipUnless(usesPostgres, "Only PostgreSQL is shared.");
        await using Store store = await Store.Open(new PostgreSqlDatabase(TestSite.Postgres!, $"Test-{Guid.NewGuid():N}"), site.Time, TestSite.Raised, static _ => { });
        using EmbeddedLink link = new(Task.FromResult(store), isInline: false);
        RawClient ada = await RawClient.Join(link, "ada");

        Message message = (await ada.Get<Message>(new SendMessage("ada", await ada.Found("Foxes"), "hello")))!;

        Assert.InRange(message.Created, DateTime.UtcNow.AddMinutes(-5), DateTime.UtcNow.AddMinutes(5));
    }

    [Fact]
    public async Task A_listener_on_another_server_gets_each_message_once_and_none_while_he_is_kicked()
    {
        (RawClient ada, RawClient bob) = (await site.Join("ada"), await site.Join("bob", 1));
        string guild = await ada.Found("Foxes");
        await bob.Do(new AddMember("bob", guild));
        await ada.Do(new SendMessage("ada", guild, "before"));
        ConcurrentQueue<string> heard = [];
        await bob.Watch(ENode.Chat, guild, json => GuildJson.Read<List<Entry>>(json)!.ForEach(entry => heard.Enqueue(GuildJson.Read<Message>(entry.Json)!.Content!)));

        await ada.Do(new SendMessage("ada", guild, "live"));
        await TestSite.Eventually(() => Task.FromResult(heard.Count == 2));
        await ada.Do(new KickMember("ada", guild, "bob"));
        await ada.Do(new SendMessage("ada", guild, "secret"));
        await bob.Watch(ENode.Chat, guild, _ => heard.Enqueue("leak"), after: long.MaxValue);
        Assert.Equal(["before", "live"], heard);

        await bob.Do(new AddMember("bob", guild));
        await bob.Do(new SendMessage("bob", guild, "back"));
        Assert.Equal(["before", "live", "secret", "back"], heard);
    }

    [Fact]
    public async Task A_player_is_online_while_one_connection_is_in_the_foreground()
    {
        (RawClient desk, RawClient laptop, RawClient bob) = (await site.Join("ada"), await site.Join("ada", 1), await site.Join("bob"));
        await desk.Do(new SetPresence(false));
        Assert.True((await Ada()).Status);

        site.Time.Advance(TimeSpan.FromSeconds(10));
        laptop.Dispose();
        await TestSite.Eventually(async () => !(await Ada()).Status);
        Assert.Equal(site.Time.GetUtcNow().UtcDateTime, (await Ada()).LastOnlineTime);

        async Task<Member> Ada() => (await bob.Read<Member>(ENode.Member, "ada"))!;
    }

    [Fact]
    public async Task The_players_of_a_silent_server_go_offline_until_it_returns()
    {
        Assert.SkipUnless(usesPostgres, "Only PostgreSQL is shared.");
        (_, RawClient bob) = (await site.Join("ada", 1), await site.Join("bob"));

        site.Time.Advance(TimeSpan.FromSeconds(25));
        await (await site.Server(0)).Maintain();
        Assert.False((await bob.Read<Member>(ENode.Member, "ada"))!.Status);
        await (await site.Server(1)).Maintain();
        Assert.True((await bob.Read<Member>(ENode.Member, "ada"))!.Status);
    }

    public sealed class OnSqlite() : StoreTests(usesPostgres: false);

    public sealed class OnPostgreSql : StoreTests
    {
        public OnPostgreSql()
            : base(usesPostgres: TestSite.Postgres != null ? true : throw Xunit.Sdk.SkipException.ForSkip("GUILDS_POSTGRES is not set."))
        {
        }

        [Fact]
        public async Task A_server_reaches_the_database_through_the_socket_at_the_end_of_a_list_of_hosts()
        {
            await using DbConnection connection = await site.OpenDatabase();
            string folder = await connection.ExecuteScalarAsync<string>("SHOW unix_socket_directories") ?? "";
            Assert.SkipUnless(Path.IsPathRooted(folder), "PostgreSQL has no Unix socket.");

            NpgsqlConnectionStringBuilder hosts = new(TestSite.Postgres) { Host = $"127.0.0.1:1, {folder}" };
            await using Store store = await Store.Open(new PostgreSqlDatabase(hosts.ToString(), site.Root), site.Time, TestSite.Raised, static _ => { });
        }
    }
}
