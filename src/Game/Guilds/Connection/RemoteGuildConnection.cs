/*
 * Gives the base class what a guild server needs: its address, a test for lost internet and a new
 * RemoteLink on each call.
 */
using Game.Online;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Reaches the store of a guild server.</summary>
public sealed class RemoteGuildConnection : GuildConnection
{
    private readonly GuildAddress server;

    public RemoteGuildConnection(GuildSettings settings, Authentication accounts, SimulatedFailures failures)
        : base(settings, accounts, failures)
    {
        // The base constructor has run before this, so it must not create a link or read Address.
        server = settings.Server!;
        Address = server.Server.Authority;
    }

    public override string Address { get; }

    protected override bool IsCutOff => InternetChecker.IsCutOff;

    protected override IGuildLink CreateLink() => new RemoteLink(server);
}
