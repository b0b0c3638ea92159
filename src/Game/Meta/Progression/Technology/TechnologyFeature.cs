using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Timed research, paid with the mine's ore. The player reaches it through the mine's camp.</summary>
public sealed class TechnologyFeature : Feature
{
    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<TechSkillDetailTable>();
        tables.Add<TechSkillTable>();
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<TechnologySave>();

    public override void AddServices(Architecture services) => services.Register<TechSkillTalentService>();
}
