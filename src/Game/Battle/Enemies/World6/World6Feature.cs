using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Pearl Reef, where the hero's place decides whom the gun picks.</summary>
public sealed class World6Feature : Feature
{
    public override void AddFigures()
    {
        World6EnemyFigures.Register();
        World6BossFigures.Register();
        PropFigures.AddUrchin(6);
    }

    public override void AddTemplates(Templates templates)
    {
        World6Shots.Register(templates);
        World6Enemies.Register(templates);
        CommodoreWaddle.Register(templates);
        Pearlmaw.Register(templates);
        QueenCoralia.Register(templates);
    }
}
