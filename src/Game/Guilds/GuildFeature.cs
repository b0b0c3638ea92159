using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Guilds;

/// <summary>The guild's user interface: the facade, the screens, the home button and the cheats.</summary>
public sealed class GuildFeature : Feature
{
    private const int ButtonOrder = 50;

    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<GuildColorFlagTable>();
        tables.Add<GuildTextureFlagTable>();
        tables.Add<GuildRegionTable>();
        tables.Add<GuildBadWordTable>();
    }

    public override void AddServices(Architecture services)
    {
        services.Register<GuildCalls>();
        services.Register<GameGuildService>();
        services.Register<GuildMembership>();
        services.Register<GuildRewards>();
    }

    public override void Connect(Host host)
    {
        host.Get<HomeButtons>().Add(EHomePlace.Left, ButtonOrder, UIButtonGuild.Create);
        host.Find<Cheats>()?.Add<BaseGuildDialog>(static _ => new UIGuildCheat());
    }
}
