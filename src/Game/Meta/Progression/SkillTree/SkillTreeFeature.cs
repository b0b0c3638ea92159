/*
 * Plugs the skill tree into the game: its table, its save, the service that is built on both, and
 * the home button at the bottom right.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A chain of permanent upgrades that opens with the account level.</summary>
public sealed class SkillTreeFeature : Feature
{
    public override void AddTables(DatabaseManager tables) => tables.Add<SkillTreeTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<SkillTreeSaves>();

    public override void AddServices(Architecture services) => services.Register<SkillTreeService>();

    public override void Connect(Host host) => host.Get<HomeButtons>().Add(EHomePlace.BottomRight, 10, UIButtonSkillTree.Create);
}
