/*
 * Registers the chest table, the chest save and the service that opens chests, whose constructor
 * takes both of them.
 */
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The shop's chests.</summary>
public sealed class ChestsFeature : Feature
{
    public override void AddTables(DatabaseManager tables) => tables.Add<ChestTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<ChestsSave>();

    public override void AddServices(Architecture services) => services.Register<ChestService>();
}
