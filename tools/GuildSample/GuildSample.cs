using Game.Guilds;

namespace GuildTools;

/// <summary>Drives the game's guild services by hand or from a script, one command a line.</summary>
internal sealed class GuildSample
{
    public const string Help = """
        These act as the first player that they name:
          CreateMember PLAYER NAME           CreateGroup PLAYER NAME          SendMessageInGuild PLAYER GUILD TEXT
          AddMemberToGuild PLAYER GUILD      Request PLAYER GUILD             Accept LEADER PLAYER GUILD
          LeaveGuild PLAYER GUILD            KickMember LEADER PLAYER GUILD   Promote LEADER PLAYER GUILD
          Donate PLAYER POINTS               Claim PLAYER crate|milestone|item ID
        These act as the player who acted last:
          GetMember PLAYER                   GetGuildOfMember PLAYER          GetAllGuild
          GetAllMessage GUILD                SetListenerToGuild GUILD
          Watch GUILD                        prints its points, members, requests and log as they change
        Wait TEXT waits for a printed line with that text, after the one that was last waited for.
        "$guild" stands for the guild that was founded or listed last.
        """;

    private const int MessageLimit = 100;

    private static readonly TimeSpan WaitTimeout = TimeSpan.FromSeconds(90);

    private readonly SamplePlayers players;
    private readonly List<string> unread = [];
    private string player = "visitor";
    private string lastGuild = "";

    public GuildSample(SamplePlayers players)
    {
        this.players = players;
        players.Started += Announce;
    }

    private static IGuildService Guilds => Host.Current.Get<IGuildService>();

    private static IMemberService Members => Host.Current.Get<IMemberService>();

    private static IChatService Chat => Host.Current.Get<IChatService>();

    private static IGuildRequestService Requests => Host.Current.Get<IGuildRequestService>();

    private static IGuildActivityService Activity => Host.Current.Get<IGuildActivityService>();

    /// <summary>False if the line is not understood or a wait has timed out.</summary>
    public bool Execute(string line)
    {
        string[] words = line.Replace("$guild", lastGuild).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is [] or [['#', ..], ..])
            return true;
        if (words is ["Wait", _, ..])
            return WaitFor(string.Join(' ', words[1..]));
        if (Parse(words) is not var (actor, operation))
        {
            Console.Error.WriteLine($"\"{line}\" is not understood.\n{Help}");
            return false;
        }

        try
        {
            players.Games.Finish(players[player = actor], operation);
        }
        catch (Exception error) when (error is GuildRefusedException or GuildUnavailableException or TimeoutException)
        {
            Print($"Error: {error.Message}");
        }

        return true;
    }

    private (string Actor, Func<Task> Operation)? Parse(string[] words) => words switch
    {
        ["CreateMember", var id, _, ..] => (id, () => CreateMember(id, string.Join(' ', words[2..]))),
        ["CreateGroup", var id, _, ..] => (id, () => CreateGroup(id, string.Join(' ', words[2..]))),
        ["SendMessageInGuild", var id, var guild, _, ..] => (id, () => SendMessageInGuild(id, guild, string.Join(' ', words[3..]))),
        ["AddMemberToGuild", var id, var guild] => (id, () => Report(Guilds.AddMemberGuild(id, guild))),
        ["Request", var id, var guild] => (id, () => Report(Requests.SendRequest(id, guild), "Request sent")),
        ["Accept", var leader, var id, var guild] => (leader, () => Report(Guilds.AddMemberGuild(id, guild), $"Accepted {id}")),
        ["LeaveGuild", var id, var guild] => (id, () => Report(Guilds.LeaveGuild(id, guild), "Leave Success")),
        ["KickMember", var leader, var id, var guild] => (leader, () => Report(Guilds.KickMember(leader, guild, id), "Leave Success")),
        ["Promote", var leader, var id, var guild] => (leader, () => Report(Guilds.PromoteLeaderToMember(leader, id, guild), $"Promoted {id}")),
        ["Donate", var id, var text] when int.TryParse(text, out int points) => (id, () => Report(Activity.Donate(points))),
        ["Claim", var id, "crate", var text] when int.TryParse(text, out int row) => (id, () => Report(Activity.ClaimCrate(row))),
        ["Claim", var id, "milestone", var text] when int.TryParse(text, out int row) => (id, () => Report(Activity.ClaimMilestone(row))),
        ["Claim", var id, "item", var text] when int.TryParse(text, out int row) => (id, () => Report(Activity.BuyShopItem(row))),
        ["GetMember", var id] => (player, () => GetMember(id)),
        ["GetGuildOfMember", var id] => (player, () => GetGuildOfMember(id)),
        ["GetAllGuild"] => (player, GetAllGuild),
        ["GetAllMessage", var guild] => (player, () => GetAllMessage(guild)),
        ["SetListenerToGuild", var guild] => (player, () => SetListenerToGuild(guild)),
        ["Watch", var guild] => (player, () => Watch(guild)),
        _ => null,
    };

    private async Task CreateMember(string id, string name)
    {
        BaseResponse result = await Members.CreateOrUpdateMember(new Member { PlayerId = id, Name = name });
        Print(result.Success ? $"Add member {id}" : $"Error: {result.Message}");
    }

    private async Task CreateGroup(string id, string name)
    {
        ResponseData<Guild> result = await Guilds.CreateGuild(id, name);
        Print(result.Success ? $"Create guild {lastGuild = result.Data!.GuildId!}" : result.Message);
    }

    private async Task GetMember(string id)
    {
        if ((await Members.GetMember(id)).Data is { } member)
            Print($"Get member {member.Name}");
    }

    private async Task GetGuildOfMember(string id)
    {
        ResponseData<Guild> result = await Guilds.GetGuilds(id);
        lastGuild = result.Data?.GuildId ?? lastGuild;
        Print(result.Data?.ToString() ?? result.Message);
    }

    private async Task GetAllGuild()
    {
        List<Guild> guilds = (await Guilds.GetAllGuilds()).Data!;
        Print($"Get {guilds.Count} Guilds");
        guilds.ForEach(guild => Print($"Guild: {guild}"));
        lastGuild = guilds.LastOrDefault()?.GuildId ?? lastGuild;
    }

    private async Task SendMessageInGuild(string id, string guild, string text) =>
        Print($"Send Message: {(await Chat.SendMessage(new Message(id, text, DateTime.Now, guild), guild)).Data}");

    private async Task GetAllMessage(string guild)
    {
        List<Message> messages = (await Chat.GetAllMessages(guild, MessageLimit)).Data ?? [];
        Print($"Get All Message in Guild: {messages.Count}");
        messages.ForEach(message => Print(message.ToString()));
    }

    private static Task SetListenerToGuild(string guild)
    {
        Chat.SetListenerToGuild(guild);
        return Task.CompletedTask;
    }

    private Task Watch(string guildId)
    {
        Guilds.SubscribeGuildChange(guildId, PrintGuild);
        Requests.SubscribeRequestAdd(guildId, PrintRequest);
        Host.Current.Get<IGuildLogService>().SubscribeUpdateLog(guildId, PrintLogEntry);
        return Task.CompletedTask;
    }

    private void PrintGuild(GuildSnapshot node)
    {
        Guild? guild = node.As<Guild>();
        Print(guild == null ? $"Guild {node.Key} is gone" : $"Guild {guild}: {guild.GuildPoint} points, members {string.Join(", ", guild.GuildMembers)}.");
        guild?.GuildMembers.ForEach(id => Members.SubscribeMemberChange(id, PrintMember));
    }

    private void PrintMember(GuildSnapshot node) => Print($"{node.Key} is {(node.As<Member>() is { Status: true } ? "online" : "offline")}");

    private void PrintRequest(GuildSnapshot node) => Print($"Request from {node.Key}");

    private void PrintLogEntry(GuildSnapshot node) => Print($"Log: {node.As<GuildLog>()!.Type} {string.Join(", ", node.As<GuildLog>()!.Context)}");

    private async Task Report<T>(Task<T> call, string? success = null)
        where T : BaseResponse
    {
        BaseResponse result = await call;
        if ((result.Success ? success : result.Message) is { } line)
            Print(line);
    }

    private void Announce(Host host)
    {
        host.Log.Written += line =>
        {
            if (line.Text.StartsWith("New message: ", StringComparison.Ordinal) || line.Text.StartsWith("[Guild] no connection", StringComparison.Ordinal))
                Print(line.Level == LogLevel.Info ? line.Text : $"Cannot connect: {line.Text}");
        };
        host.Get<IGuildConnection>().StateChanged += state =>
        {
            if (state == EGuildConnection.Connected)
                Print("Initialized Success");
        };
        host.Get<GuildOutboxSender>().Settled += settled =>
        {
            if (settled is { Answer.Outcome: EOutcome.Success, Command: not CreateGuild })
                Print(settled.Command is Donate donation ? $"Donated {donation.Points}" : $"Received {string.Join(", ", settled.Loot)}");
        };
    }

    private bool WaitFor(string text)
    {
        int found = -1;
        if (!players.Games.RunUntil(() => (found = unread.FindIndex(line => line.Contains(text))) >= 0, WaitTimeout))
            Console.Error.WriteLine($"No line said \"{text}\".");
        unread.RemoveRange(0, found + 1);
        return found >= 0;
    }

    private void Print(string line)
    {
        unread.Add(line);
        Console.WriteLine(line);
    }
}
