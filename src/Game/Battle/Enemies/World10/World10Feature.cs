using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Prism Hollow, where shots rebound and the hero has to choose which hit to take.</summary>
public sealed class World10Feature : Feature
{
    public override void AddFigures()
    {
        World10EnemyFigures.Register();
        World10BossFigures.Register();
        PropFigures.AddUrchin(10);
    }

    public override void AddTemplates(Templates templates)
    {
        World10Shots.Register(templates);
        World10Enemies.Register(templates);
        Hexagem.Register(templates);
        Prismarch.Register(templates);
        Magmathyst.Register(templates);
    }
}
