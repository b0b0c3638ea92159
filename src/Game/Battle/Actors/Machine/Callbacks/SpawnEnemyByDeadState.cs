using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Releases other enemies around the middle of a dying actor, to alternating sides.</summary>
public sealed class SpawnEnemyByDeadState : IStateEnterCallback, ISummoner
{
    private const float Scatter = 0.5f;

    public required string IdEnemy { get; init; }

    public required ValueConfigSearch NumberChild { get; init; }

    public bool DependHpOnParent { get; init; } = true;

    /// <summary>A child's health as a share of the dying actor's health stat.</summary>
    public ValueConfigSearch HpChild { get; init; } = new("", 1);

    public string VFX { get; init; } = "VFX_Boss_3_1_Death";

    string ISummoner.SummonedId => IdEnemy;

    public void Action(ActorBase actor)
    {
        int count = (int)NumberChild.For(actor.Object);
        Messenger.Broadcast(EventKey.EnemyAllySpawn);
        if (GameController.Instance?.GetEnemySpawnHandler() == null)
            return;

        Vector2 middle = actor.GetMidPos();
        GameObjectSpawner.Get<EffectAbstract>(VFX).Active(middle, actor.Object.LocalScale.X);
        float? health = DependHpOnParent ? actor.GetStatValue(StatKey.Hp) * HpChild.For(actor.Object) : null;
        BattleFlows.Current.Run(new Offspring(actor, IdEnemy, health).Scatter(count, () => middle + Dice.InDisc * Scatter));
    }
}
