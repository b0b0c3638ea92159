using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Lifelong goals with rising stages.</summary>
public sealed class AchievementsFeature : Feature
{
    public override void AddTables(DatabaseManager tables) => tables.Add<AchievementQuestTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<AchievementQuestSaves>();

    public override void AddServices(Architecture services) => services.Register<AchievementService>();

    public override void Connect(Host host)
    {
        AchievementQuestTable table = host.Get<AchievementQuestTable>();
        foreach (AchievementQuestEntity broken in table.Rows.Except(table.Playable))
            Logger.LogWarning($"The achievement {broken.Type} is left out: {broken.Problem}.");
    }
}
