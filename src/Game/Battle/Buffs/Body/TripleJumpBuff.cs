using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Gives one more jump in the air.</summary>
public sealed class TripleJumpBuff() : StatBuff(StatKey.JumpCount)
{
    protected override void OnEnabled() => Listen(EventKey.OnCharacterJump, ShowExtraJump);

    private void ShowExtraJump(ActorBase actor)
    {
        if (IsOwner(actor) && actor.MoveHandler is { } move && move.JumpIndex == move.MaxJump)
            GameObjectSpawner.Get<EffectAbstract>(CardEffects.ExtraJump).Active(actor.GetPosition());
    }
}
