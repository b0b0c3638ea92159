using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Splits the actor into smaller enemies when it dies. They hop out one after another, to alternating sides.</summary>
public sealed class SpawnAllyOnDead : CharacterBehaviour, ISummoner
{
    private const float SpawnTimeSpacing = 0.1f;
    private const float HopPower = 2;

    private static readonly float[] Directions = [-1, 1, -1, 1];

    public required string SpawnId { get; init; }

    string ISummoner.SummonedId => SpawnId;

    public required ValueConfigSearch Total { get; init; }

    /// <summary>An ally's health as a share of the dead actor's maximum; read only with <see cref="DependHpOnParent"/>.</summary>
    public ValueConfigSearch HpChild { get; init; } = new("", 1);

    public bool DependHpOnParent { get; init; }

    public string EffectId { get; init; } = "VFX_Enemy1_Split";

    public override void OnDead(ActorBase actor)
    {
        float? health = DependHpOnParent ? actor.HealthHandler?.GetMaxHP() * HpChild.For(actor.Object) : null;
        Offspring offspring = new(actor, SpawnId, health);
        Messenger.Broadcast(EventKey.EnemyAllySpawn);
        GameObjectSpawner.Get<EffectAbstract>(EffectId).Active(actor.GetMidPos());
        BattleFlows.Current.Run(Split(offspring, (int)Total.For(actor.Object), actor.Position));
    }

    private static async Task Split(Offspring offspring, int total, Vector2 position)
    {
        for (int i = 0; i < total; i++)
        {
            if (await offspring.Spawn(position, start: false) is not { } ally)
                return;

            if (i < Directions.Length)
                Send(ally, Directions[i]);
            ally.StartBehaviours();
            ally.MoveHandler?.Jump(new Vector2(Steering.RandomSide().X, 1), HopPower);
            await BattleFlows.Current.Wait(SpawnTimeSpacing);
        }
    }

    private static void Send(Character ally, float direction)
    {
        if (ally.BehaviourTree?.FindShared<float>("Direction") is { } variable)
            variable.Value = direction;
        else
            ally.MoveHandler?.Move(new Vector2(direction, 0));
    }
}
