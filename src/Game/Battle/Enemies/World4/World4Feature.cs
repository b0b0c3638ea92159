using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Sporemire, the fourth world. Everything in it punishes a hero who stays in one place.</summary>
public sealed class World4Feature : Feature
{
    public override void AddFigures()
    {
        World4EnemyFigures.AddTo(EnemyFigures.All);
        World4BossFigures.AddTo(BossFigures.All);
    }

    public override void AddTemplates(Templates templates)
    {
        World4Shots.Register(templates);
        World4Enemies.Register(templates);
        templates.Add("Enemy/Enemy4001", Inkbell.Create);
        templates.Add("Enemy/Enemy4002", Veilwidow.Create);
        templates.Add("Enemy/Enemy4003", OldBolete.Create);
        templates.Add(SporeGate.Address, SporeGate.Create, isReused: true);
    }
}
