using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Pearl Reef, where the hero's place decides whom the gun picks.</summary>
public sealed class World6Feature : Feature
{
    public override void AddFigures()
    {
        ReefEnemyFigures.Register();
        ReefBossFigures.Register();
        PropFigures.AddUrchin(6);
    }

    public override void AddTemplates(Templates templates)
    {
        ReefShots.Register(templates);
        World6Enemies.Register(templates);
        CommodoreWaddle.Register(templates);
        Pearlmaw.Register(templates);
        QueenCoralia.Register(templates);
    }
}
