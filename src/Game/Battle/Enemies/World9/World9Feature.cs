using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Stormcrown, whose knights come at the hero in a straight line and stand open afterwards.</summary>
public sealed class World9Feature : Feature
{
    public override void AddFigures()
    {
        World9EnemyFigures.Register();
        World9BossFigures.Register();
    }

    public override void AddTemplates(Templates templates)
    {
        World9Shots.Register(templates);
        World9Enemies.Register(templates);
        templates.Add("Enemy/Enemy9001", Galeheron.Create);
        templates.Add("Enemy/Enemy9002", MarshalCumulus.Create);
        templates.Add("Enemy/Enemy9003", Stormeye.Create);
    }
}
