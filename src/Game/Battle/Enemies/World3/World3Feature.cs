using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Frostbell Pass, where everything comes on a beat: its enemies, its bosses and what they fire.</summary>
public sealed class World3Feature : Feature
{
    public override void AddFigures()
    {
        World3EnemyFigures.Register();
        World3BossFigures.Register();
    }

    public override void AddTemplates(Templates templates)
    {
        World3Enemies.Register(templates);
        Snowstack.Register(templates);
        Tollhorn.Register(templates);
        Rimejaw.Register(templates);
    }
}
