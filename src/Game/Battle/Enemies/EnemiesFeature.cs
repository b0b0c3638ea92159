using Game.Data;

namespace Game.Battle;

/// <summary>The ordinary enemies and what they fire.</summary>
public sealed class EnemiesFeature : Feature
{
    public override void AddTemplates(Templates templates)
    {
        templates.Add(CollideAttackTrigger.Address, CollideAttackTrigger.Create);
        EnemyShots.Register(templates);
        World1Enemies.Register(templates);
    }
}
