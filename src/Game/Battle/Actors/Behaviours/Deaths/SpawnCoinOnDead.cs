using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Lets coins jump out of the actor when it dies, one after another.</summary>
public sealed class SpawnCoinOnDead : CharacterBehaviour
{
    private const string EffectId = "VFX_Coin";

    public string SpawnId { get; init; } = CollectableCoin.Address;

    public required RangeValue TotalSpawn { get; init; }

    /// <summary>Seconds between two coins.</summary>
    public float SpawnTimeSpacing { get; init; } = 0.1f;

    public override void OnDead(ActorBase actor)
    {
        Vector2 middle = actor.GetMidPos();
        GameObjectSpawner.Get<EffectAbstract>(EffectId).Active(middle);
        BattleFlows.Current.Run(Drop(middle));
    }

    private async Task Drop(Vector2 position)
    {
        for (int left = TotalSpawn.GetRandomInt(); left > 0; left--)
        {
            SceneObject coin = GameObjectSpawner.Get(SpawnId);
            coin.Teleport(position);
            coin.SetActive(true);
            await BattleFlows.Current.Wait(SpawnTimeSpacing);
        }
    }
}
