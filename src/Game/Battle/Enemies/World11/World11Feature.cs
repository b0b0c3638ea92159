using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The Starless Throne, the last world, which asks for all lessons at once.</summary>
public sealed class World11Feature : Feature
{
    public override void AddFigures()
    {
        ThroneEnemyFigures.Register();
        ThroneBossFigures.Register();
        NightbriarFigures.Register();
        PropFigures.AddUrchin(11);
    }

    public override void AddTemplates(Templates templates)
    {
        ThroneShots.Register(templates);
        World11Enemies.Register(templates);
        LastHerald.Register(templates);
        Whirlregent.Register(templates);
        Nightbriar.Register(templates);
    }
}
