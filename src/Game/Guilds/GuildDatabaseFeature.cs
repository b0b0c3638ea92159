using Game.Core;
using Game.Data;
using Game.Online;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The connection to the guild database, its outbox and the seven services on top of it.</summary>
public sealed class GuildDatabaseFeature : Feature
{
    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<GuildActivityCrateTable>();
        tables.Add<GuildActivityMilestoneTable>();
        tables.Add<GuildActivityShopTable>();
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<GuildOutbox>();

    public override void AddServices(Architecture services)
    {
        Host host = Host.Current;
        GuildAddress? server = host.GetOrAdd<GuildSettings>().Server;
        GuildConnection connection = server == null ? host.Create<EmbeddedGuildConnection>() : host.Create<RemoteGuildConnection>();
        host.Get<ContactedAddresses>().Add(server?.Server.AbsoluteUri ?? "");
        services.Register(connection);
        host.Add<IGuildConnection>(connection);
        services.Register<GuildOutboxSender>();

        host.Add<IGuildLogService>(host.Create<GuildLogService>());
        host.Add<IMemberService>(host.Create<MemberService>());
        host.Add<IChatService>(host.Create<ChatService>());
        host.Add<IGuildRequestService>(host.Create<GuildRequestService>());
        host.Add<IGuildService>(host.Create<GuildService>());
        host.Add<ILoadoutService>(host.Create<LoadoutService>());
        host.Add<IGuildActivityService>(host.Create<GuildActivityService>());
    }
}
