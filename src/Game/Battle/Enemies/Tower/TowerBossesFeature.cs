using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The two bosses that appear only in the tower, with their minions.</summary>
public sealed class TowerBossesFeature : Feature
{
    /// <summary>Marks where a minion will rise.</summary>
    internal const string SandPortal = "VFX_SandPortal";

    /// <summary>Each boss has an enemy row of its own for each of its floors.</summary>
    internal const int FloorsPerBoss = 3;

    public override void AddFigures() => TowerFigures.Register();

    public override void AddTemplates(Templates templates)
    {
        BattleEffects.Add(templates, SandPortal, static () => BattleEffects.SpawnPortal(ElementShades.Physical), "Tower/Sand");
        Ravelwrap.Register(templates);
        Sunscarab.Register(templates);
    }
}
