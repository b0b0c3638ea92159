using Game.Data;

namespace Game.Battle;

/// <summary>What the enemies and bosses of several worlds fire, and how their bodies hurt.</summary>
public sealed class EnemiesFeature : Feature
{
    public override void AddTemplates(Templates templates)
    {
        templates.Add(CollideAttackTrigger.Address, CollideAttackTrigger.Create);
        EnemyShots.Register(templates);
        BossObjects.Register(templates);
    }
}
