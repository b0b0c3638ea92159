using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Amber Gulch, the world that teaches to hold the high ground: its enemies, bosses and shots.</summary>
public sealed class World2Feature : Feature
{
    public override void AddFigures()
    {
        World2EnemyFigures.Register();
        World2BossFigures.Register();
        PropFigures.AddUrchin(2);
    }

    public override void AddTemplates(Templates templates)
    {
        World2Shots.Register(templates);
        World2Enemies.Register(templates);
        templates.Add("Enemy/Enemy2001", Jugbelly.Create);
        templates.Add("Enemy/Enemy2002", Saguarra.Create);
        templates.Add("Enemy/Enemy2003", Mesadon.Create);
    }
}
