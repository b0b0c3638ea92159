using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.UI;
using Game.Visuals;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The guild as the player meets it: the facade, its screens, the home button and the cheats.</summary>
public sealed class GuildFeature : Feature
{
    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<GuildColorFlagTable>();
        tables.Add<GuildTextureFlagTable>();
        tables.Add<GuildRegionTable>();
    }

    public override void AddServices(Architecture services)
    {
        services.Register<GuildCalls>();
        services.Register<GameGuildService>();
    }
}
