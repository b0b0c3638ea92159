using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Leaves the chest of a campaign boss: silver at stages 10 and 20, golden at stage 30.</summary>
public sealed class SpawnBossChestOnDead : CharacterBehaviour
{
    public string EffectId { get; init; } = "VFX_Coin";

    public override void OnDead(ActorBase actor)
    {
        if (GameController.Instance?.GetSession() is not { Mode: GameMode.Normal } run)
            return;

        GameObjectSpawner.Get<EffectAbstract>(EffectId).Active(actor.GetMidPos());
        EChest? chest = (run.CurrentStage + 1) switch
        {
            10 or 20 => EChest.Silver,
            30 => EChest.Golden,
            _ => null,
        };
        if (chest is { } type)
            BossChest.Drop(type, actor.GetMidPos());
    }
}
