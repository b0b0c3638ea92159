using Game.Core;
using Game.Data;

namespace Game.Guilds;

/// <summary>The schedule of the guild events and today's plays. The battle is in <c>GuildEventModeFeature</c>.</summary>
public sealed class GuildEventsFeature : Feature
{
    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<GuildEventDungeonTable>();
        tables.Add<GuildEventConfigTable>();
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<GameGuildEventSaves>();

    public override void AddServices(Architecture services) => services.Register<GuildEventServices>();
}
