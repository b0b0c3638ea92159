using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Moonlit Barrow, where every heavy blow lands exactly where its line or mark has shown it.</summary>
public sealed class World8Feature : Feature
{
    public override void AddFigures()
    {
        World8EnemyFigures.Register();
        World8BossFigures.Register();
        PropFigures.AddUrchin(8);
    }

    public override void AddTemplates(Templates templates)
    {
        World8Enemies.Register(templates);
        Thundersexton.Register(templates);
        Gravelknuckle.Register(templates);
        Wickwraith.Register(templates);
    }
}
