using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The first world: its enemies, bosses and their shots. Other worlds and modes borrow its enemies.</summary>
public sealed class World1Feature : Feature
{
    public override void AddFigures()
    {
        World1EnemyFigures.Register();
        World1BossFigures.Register();
    }

    public override void AddTemplates(Templates templates)
    {
        World1Enemies.Register(templates);
        Elderknot.Register(templates);
        Tuberosa.Register(templates);
        Pyrelotus.Register(templates);
    }
}
