/*
 * Broadcasts the summon event, then hands the spawning loop to the current battle flow, which
 * awaits each spawn before the next.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Summons enemies at the actor's position. It succeeds without waiting for them.</summary>
public sealed class SpawnAllyAction(string spawnId, ValueConfigSearch total) : InstantAction, ISummoner
{
    string ISummoner.SummonedId => spawnId;

    protected override void Act()
    {
        Messenger.Broadcast(EventKey.EnemyAllySpawn);
        // The position is read once here, so later spawns use it even if the actor moves.
        BattleFlows.Current.Run(Summon(new Offspring(Actor, spawnId), Actor.Position));
    }

    private async Task Summon(Offspring offspring, Vector2 position)
    {
        for (int i = 0; i < total.IntValue; i++)
            await offspring.Spawn(position);
    }
}
