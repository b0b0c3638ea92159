using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The Starless Throne, the last world, which asks for all lessons at once.</summary>
public sealed class World11Feature : Feature
{
    public override void AddFigures()
    {
        World11EnemyFigures.Register();
        World11BossFigures.Register();
        NightbriarFigures.Register();
        PropFigures.AddUrchin(11);
    }

    public override void AddTemplates(Templates templates)
    {
        World11Shots.Register(templates);
        World11Enemies.Register(templates);
        LastHerald.Register(templates);
        Whirlregent.Register(templates);
        Nightbriar.Register(templates);
    }
}
