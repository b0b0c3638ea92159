/*
 * Plays one game of a storm by sending random guild commands through the game's own services and
 * recording what came back. Listen subscribes to the records, and Act starts one command at a
 * time: a loyal player donates or chats in the home guild, while a roamer founds, joins, leaves
 * and manages guilds. The lists and counters are left for the caller to compare with what the
 * servers hold.
 */
using Engine;
using Game.Guilds;
using Game.Online;
using GuildProtocol;

namespace Bench.Guilds;

/// <summary>A real game in a <see cref="GuildStorm"/>: it sends random commands and notes what was acknowledged and what it heard.</summary>
/// <param name="home">The guild that a loyal player never leaves; null for one who roams.</param>
internal sealed class StormPlayer(Host host, string id, string? home, Random dice)
{
    private readonly IGuildService guilds = host.Get<IGuildService>();
    private readonly IChatService chat = host.Get<IChatService>();
    private readonly IGuildActivityService activity = host.Get<IGuildActivityService>();
    private readonly IGuildRequestService requests = host.Get<IGuildRequestService>();
    private int messages;

    public Host Host => host;

    public string Id => id;

    public string? Home => home;

    /// <summary>
    /// True from the start of Act until its command has ended. A caller should not start another
    /// command before that, because the flag does not count them.
    /// </summary>
    public bool IsBusy { get; private set; }

    /// <summary>
    /// Settled means that no command is running, the outbox is empty and the connection stands, so
    /// nothing of this player is still waiting to be sent.
    /// </summary>
    public bool IsSettled => !IsBusy && host.Get<GuildOutbox>().Entries.Count == 0 && host.Get<IGuildConnection>().State == EGuildConnection.Connected;

    /// <summary>
    /// Counts points as they are sent, whether or not an answer comes.
    /// </summary>
    public int Donated { get; set; }

    public List<string> AcknowledgedChat { get; } = [];

    public List<string> HeardChat { get; } = [];

    public List<string> HeardLog { get; } = [];

    /// <summary>
    /// The last JSON heard for each record; a newer value replaces the older one.
    /// </summary>
    public Dictionary<RecordPath, string?> HeardRecords { get; } = [];

    /// <summary>
    /// Taken from what the player has heard and not asked from a service, so it needs Listen, may
    /// lag behind the server, and is empty while no guild is known.
    /// </summary>
    private string GuildId => GuildJson.Read<Member>(HeardRecords.GetValueOrDefault(new RecordPath(ENode.Member, id)))?.GuildId ?? "";

    /// <summary>
    /// Roamers hear only their own member and activity records. Loyal players also follow the
    /// guild, its chat and its log, since only they have a guild that stays the same.
    /// </summary>
    public void Listen()
    {
        Hear(host.Get<IMemberService>(), ENode.Member, id);
        Hear(activity, ENode.GuildActivity, id);
        if (home == null)
            return;

        Hear(guilds, ENode.Guild, home);
        chat.OnBroadcastMessageReceive += message => HeardChat.Add(message.Content!);
        chat.SetListenerToGuild(home);
        host.Get<IGuildLogService>().SubscribeUpdateLog(home, entry => HeardLog.Add(entry.Json!));
    }

    /// <summary>Begins a command. Now and then the connection is cut while it is on its way or its answer is.</summary>
    public async void Act(string otherPlayer, string otherGuild)
    {
        IsBusy = true;
        // One command in 100 gets a cut up to 0.03 seconds after it begins, which can fall before
        // or after the server has handled it.
        if (dice.Next(100) == 0)
            host.Get<GuildConnection>().Delay(dice.NextSingle() * 0.03f, CutConnection);
        try
        {
            await (home == null ? Roam(otherPlayer, otherGuild) : Contribute());
        }
        catch (Exception error) when (error is GuildRefusedException or GuildUnavailableException or TimeoutException)
        {
            // Not acknowledged: it may or may not have happened.
        }

        IsBusy = false;
    }

    private void CutConnection()
    {
        InternetChecker.IsCutOff = true;
        host.Get<GuildConnection>().Delay(0.2f, static () => InternetChecker.IsCutOff = false);
    }

    private void Hear(ICommonService service, ENode node, string record) => service.SubscribeChange(record, value => HeardRecords[new RecordPath(node, record)] = value.Json);

    private async Task Contribute()
    {
        // The number rises with each call, even if a donation follows, so no two messages of a
        // player share a text and a lost or doubled one can be told apart.
        string text = $"{id} {++messages}";
        if (dice.Next(2) == 0)
            await activity.Donate(Give(dice.Next(1, 9)));
        else if ((await chat.SendMessage(new Message(id, text, default, home!), home!)).Success)
            AcknowledgedChat.Add(text);

        // Runs while the argument of Donate is evaluated, so the points are counted before the
        // command leaves and stay counted if it fails.
        int Give(int points)
        {
            Donated += points;
            return points;
        }
    }

    /// <summary>
    /// Without a guild, half of the rolls join one directly; the rest found one or send a request.
    /// With a guild, two rolls of nine add the other player and two donate 0 to 8 points. Many of
    /// these may be refused, which Act accepts.
    /// </summary>
    private Task Roam(string player, string guild) => GuildId == ""
        ? dice.Next(4) switch
        {
            0 => guilds.CreateGuild(id, $"Guild of {id}"),
            1 => requests.SendRequest(id, guild),
            _ => guilds.AddMemberGuild(id, guild),
        }
        : dice.Next(9) switch
        {
            0 => guilds.LeaveGuild(id, GuildId),
            1 => guilds.KickMember(id, GuildId, player),
            2 => guilds.PromoteLeaderToMember(id, player, GuildId),
            3 or 4 => guilds.AddMemberGuild(player, GuildId),
            5 => activity.ClaimCrate(dice.Next(5)),
            6 => activity.ClaimMilestone(dice.Next(5)),
            _ => activity.Donate(dice.Next(9)),
        };
}
