using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The Cogwork Vaults: machines that strike on one beat, so that a room can be read before it is crossed.</summary>
public sealed class World5Feature : Feature
{
    public override void AddFigures()
    {
        World5EnemyFigures.Register();
        World5BossFigures.Register();
    }

    public override void AddTemplates(Templates templates)
    {
        World5Shots.Register(templates);
        World5Enemies.Register(templates);
        templates.Add("Enemy/Enemy5001", Pendulord.Create);
        templates.Add("Enemy/Enemy5002", BaronBoiler.Create);
        templates.Add("Enemy/Enemy5003", Orrerix.Create);
    }
}
