/*
 * Enters the world's figures, shots, enemies and bosses under the addresses by which they are
 * later asked for. Templates are handed over as factories, so registering builds no enemy. The
 * tail has its own address because Slagcoil summons it by id.
 */
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Cinder Forge, where danger comes from above and from below at once.</summary>
public sealed class World7Feature : Feature
{
    public override void AddFigures()
    {
        World7EnemyFigures.Register();
        World7BossFigures.Register();
    }

    public override void AddTemplates(Templates templates)
    {
        World7Shots.Register(templates);
        World7Enemies.Register(templates);
        templates.Add("Enemy/Enemy7001", Anvilbrow.Create);
        templates.Add("Enemy/Enemy7002", Slagcoil.Create);
        templates.Add($"Enemy/{Slagcoil.TailId}", Slagcoil.CreateTail);
        templates.Add("Enemy/Enemy7003", Chainwyrm.Create);
    }
}
