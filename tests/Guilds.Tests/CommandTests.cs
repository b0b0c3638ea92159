/*
 * Sends each kind of command to a store in the same process and checks two rules for all of them:
 * repeated use must not make what players read ever longer, and wrong field values must not turn
 * up in answers or records. The commands are functions that take a number and return a sender with
 * a command. They read the clients, guild ids and strangers only when called, so InitializeAsync
 * has to fill these first. The commands run in the order of the array on one shared store, so each
 * meets what those before it have left. ReadAll then collects what a player can see.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Guilds.Tests;

/// <summary>What must hold for each command, whoever sends it with whatever values.</summary>
public sealed partial class CommandTests : IAsyncLifetime
{
    /// <summary>How often in a row the same stranger asks, or the same guild is asked.</summary>
    private const int Repeats = 7;

    /// <summary>More than one read or listener gets.</summary>
    private const int Round = GuildLimits.EntriesPerRead + 10;

    /// <summary>
    /// WrongValue searches for these same values, so a value added here needs a match in that
    /// pattern.
    /// </summary>
    private static readonly JsonNode[] WrongNumbers = [-7, int.MaxValue], WrongTexts = ["", "   ", "\u200B", "\u202E"];

    private readonly TestSite site = new();
    private readonly List<RawClient> strangers = [];
    private readonly List<string> guilds = [];
    /// <summary>
    /// Dividing the number by Repeats gives the same stranger or guild seven times in a row: 0 to 6
    /// use the first, 7 to 13 the second.
    /// </summary>
    private readonly Func<int, (RawClient Sender, Command Command)>[] commands;
    private Store store = null!;
    private RawClient ada = null!, bob = null!, cy = null!, dan = null!, eve = null!;
    private string foxes = "";

    /// <summary>One of each command, and all that can change something. They get a number that rises with each use.</summary>
    public CommandTests() => commands =
    [
        _ => (bob, new PutMember("bob", "Bob", 10)),
        _ => (bob, new PutLoadout("bob", new LoadoutModel { Equipment = [new LoadoutEquipmentModel { EquipmentId = "Kunai" }] })),
        _ => (bob, new ChangeValue(new RecordPath(ENode.Member, "bob"), ["Name"], "\"Bob\"")),
        _ => (bob, new ChangeValue(new RecordPath(ENode.Member, "bob"), ["Level"], "10")),
        _ => (cy, new CreateGuild(new Guild { GuildCreatorUID = "cy", GuildName = "Crows", GuildDescription = "Black" })),
        _ => (cy, new DeleteGuild("cy", guilds[^1])),
        _ => (eve, new AddMember("eve", foxes)),
        _ => (eve, new LeaveGuild("eve", foxes)),
        _ => (ada, new KickMember("ada", foxes, "eve")),
        _ => (ada, new PromoteMember("ada", foxes, "ada")),
        number => (dan, new SendRequest("dan", guilds[number / Repeats])),
        number => (strangers[number / Repeats], new SendRequest($"stranger{number / Repeats}", foxes)),
        _ => (ada, new DeleteRequest("nobody", foxes)),
        _ => (bob, new DeleteAllRequests("bob")),
        number => (bob, new SendMessage("bob", foxes, $"message {number}")),
        _ => (bob, new CreateActivity("bob")),
        _ => (bob, new DeleteActivity("bob")),
        _ => (bob, new Donate(1)),
        _ => (bob, new ClaimCrate(0)),
        _ => (bob, new ClaimMilestone(0)),
        _ => (bob, new BuyShopItem(0)),
    ];

    public async ValueTask InitializeAsync()
    {
        store = await Store.Open(new SqliteDatabase(null), site.Time, TestSite.Raised with { OpenRequests = 20, UnsentCharacters = 20_000 }, static _ => { });
        (ada, bob, cy, dan, eve) = (await Join("ada"), await Join("bob"), await Join("cy"), await Join("dan"), await Join("eve"));
        foxes = await ada.Found("Foxes");
        await bob.Do(new AddMember("bob", foxes));
        // The tests count up to 2 * Round - 1, and the loop includes its last number so that each
        // index exists. With a Round of 60, the highest index is 119 / 7 = 17, and the loop also
        // ends at 120 / 7 = 17.
        for (int number = 0; number <= 2 * Round / Repeats; number++)
        {
            strangers.Add(await Join($"stranger{number}"));
            guilds.Add(await (await Join($"leader{number}")).Found($"Guild {number}"));
        }
    }

    public async ValueTask DisposeAsync()
    {
        await store.DisposeAsync();
        await site.DisposeAsync();
    }

    /// <summary>
    /// Fails as soon as a subclass of Command has no entry in the array. Distinct is needed because
    /// some types, such as SendRequest, have more than one entry.
    /// </summary>
    [Fact]
    public void All_commands_are_tested() => Assert.Equal(
        typeof(Command).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Command)) && !type.IsAbstract).Select(static type => type.Name).Order(),
        commands.Select(static command => command(0).Command.GetType().Name).Distinct().Order());

    /// <summary>A connection that leaves too much unread is closed, again at each attempt. So nothing that a command adds to may grow for ever.</summary>
    [Fact]
    public async Task No_command_makes_what_players_read_ever_longer()
    {
        // The first pass fills each list up to its limit, and the second goes on with higher
        // numbers. From then on old entries must make room for new ones, so a length of 1,000 may
        // grow to 1,100 at most; the margin leaves room for longer numbers and the like.
        Dictionary<string, int> before = await Lengths(0), after = await Lengths(Round);
        Assert.DoesNotContain(after, length => length.Value > before[length.Key] * 1.1);

        async Task<Dictionary<string, int>> Lengths(int first)
        {
            Dictionary<string, int> lengths = [];
            for (int number = first; number < first + Round; number++)
            {
                // The site's clock is moved by hand, so a second passes in each round without
                // waiting.
                site.Time.Advance(TimeSpan.FromSeconds(1));
                foreach ((RawClient sender, Command command) in commands.Select(command => command(number)))
                    Note($"answer to {command.GetType().Name}", (await sender.Ask(command)).Json);
            }

            foreach (string id in (string[])["ada", "bob", "dan", "eve"])
                await ReadAll(id, Note);
            return lengths;

            // Adds up everything read under one name, as a listener may be called many times; null
            // counts as nothing.
            void Note(string name, string? json) => lengths[name] = lengths.GetValueOrDefault(name) + (json?.Length ?? 0);
        }
    }

    [Fact]
    public async Task No_field_of_a_command_brings_a_value_into_a_record_that_no_game_sends()
    {
        List<string> found = [];
        foreach ((RawClient sender, Command command) in commands.Select(static command => command(0)))
        {
            foreach (string[] field in FieldsOf(JsonNode.Parse(command.ToJson())!))
            {
                // Parsed anew for each field, so a wrong value in one does not remain while the
                // next is tried. The path without its last step leads to the parent, in which the
                // field is replaced.
                JsonNode sent = JsonNode.Parse(command.ToJson())!, parent = field[..^1].Aggregate(sent, Step), right = Step(parent, field[^1]);
                // The Json field holds JSON as text, so its wrong values are packed once more: -7
                // is sent as "-7". Otherwise a number gets wrong numbers, and any other value gets
                // wrong texts.
                foreach (JsonNode wrong in field[^1] == nameof(ChangeValue.Json) ? [.. WrongNumbers.Concat(WrongTexts).Select(static value => (JsonNode)value.ToJsonString())]
                    : right.GetValueKind() == JsonValueKind.Number ? WrongNumbers : WrongTexts)
                {
                    // A new id makes each attempt a command of its own instead of the same one
                    // sent again.
                    sent["CommandId"] = Guid.NewGuid().ToString("N");
                    // A JsonNode can have only one parent, so the shared values have to be cloned
                    // before they are put in.
                    Set(parent, field[^1], wrong.DeepClone());
                    string request = sent.ToJsonString();
                    Check(request, "answer", (await sender.Ask(request)).Json);
                    await ReadAll("bob", (name, json) => Check(request, name, json));
                }
            }
        }

        Assert.Empty(found);

        void Check(string request, string name, string? json)
        {
            // JSON inside a JSON text has its quotes escaped. Without the backslashes, the pattern
            // finds an empty name there as well.
            if (json != null && WrongValue().IsMatch(json.Replace("\\", "", StringComparison.Ordinal)))
                found.Add($"{request} gives {name} {json}");
        }
    }

    /// <summary>Numbers out of range, invisible marks, and names of nothing or only spaces.</summary>
    [GeneratedRegex("""[:\[,](-7|2147483647)\b|"\s+"|[\u200B\u202E]|"(Name|GuildName|Content|equipmentId)":"(,|})|"context":\[[^\]]*""[^"]""")]
    private static partial Regex WrongValue();

    /// <summary>
    /// Returns the path to each single value. A value gives one empty path, and each level above
    /// puts its name or index in front: {"a":{"b":1},"c":[2]} gives a, b and c, 0. Null and empty
    /// containers give no path, and the type and id of the command are left out.
    /// </summary>
    private static IEnumerable<string[]> FieldsOf(JsonNode? node) => node switch
    {
        JsonObject fields => fields.Where(static field => field.Key is not ("$type" or "CommandId")).SelectMany(static field => FieldsOf(field.Value).Select(rest => (string[])[field.Key, .. rest])),
        JsonArray items => items.SelectMany(static (item, index) => FieldsOf(item).Select(rest => (string[])[$"{index}", .. rest])),
        null => [],
        _ => [[]],
    };

    /// <summary>
    /// Paths hold texts only, so an index into an array is parsed back into a number.
    /// </summary>
    private static JsonNode Step(JsonNode node, string field) => (node is JsonArray items ? items[int.Parse(field)] : node[field])!;

    private static void Set(JsonNode node, string field, JsonNode value)
    {
        if (node is JsonArray items)
            items[int.Parse(field)] = value;
        else
            node[field] = value;
    }

    /// <summary>
    /// Each call makes a new client on the same store, so ReadAll can read as a player whose first
    /// client is still in use.
    /// </summary>
    private Task<RawClient> Join(string id) => RawClient.Join(new EmbeddedLink(Task.FromResult(store), isInline: true), id);

    /// <summary>All that a player may read about the guild and its members, as a listener who begins at the first entry.</summary>
    private async Task ReadAll(string id, Action<string, string?> read)
    {
        using RawClient reader = await Join(id);
        // Each kind of node is combined with the guild and both players, even where the kind does
        // not suit the owner.
        foreach ((ENode node, string owner) in Enum.GetValues<ENode>().SelectMany(node => new[] { foxes, "bob", "eve" }.Select(owner => (node, owner))))
            await reader.Watch(node, owner, json => read($"{node} {owner} for {id}", json), after: 0);
        read($"requests from {id}", (await reader.Do(new ReadRequestsFrom(id))).Json);
    }
}
