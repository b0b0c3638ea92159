/*
 * Plugs the talents into the game with two tables, a save, a service and a home button.
 * TalentService takes both tables and the save in its constructor, so it depends on those
 * registrations.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Permanent upgrades that are won on three reels.</summary>
public sealed class TalentsFeature : Feature
{
    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<TalentTable>();
        tables.Add<TalentCostTable>();
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<TalentsSave>();

    public override void AddServices(Architecture services) => services.Register<TalentService>();

    public override void Connect(Host host) => host.Get<HomeButtons>().Add(EHomePlace.BottomRight, 20, UIButtonTalent.Create);
}
