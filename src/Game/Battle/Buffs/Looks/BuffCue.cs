using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Shows an effect at the moments in which the buff on the same object makes a difference.</summary>
public abstract class BuffCue(string effect) : Component
{
    /// <summary>Limits the effects of guns with a high fire rate, which would otherwise hide the target.</summary>
    private const float Spacing = 0.3f;

    private double last = double.NegativeInfinity;

    protected AbstractBuff Buff => field ??= Get<AbstractBuff>();

    protected void Show(Vector2 position)
    {
        if (Clock.Now - last < Spacing)
            return;

        last = Clock.Now;
        GameObjectSpawner.Get<EffectAbstract>(effect).Active(position);
    }
}

/// <summary>On the defender of each hit that meets the condition.</summary>
public sealed class HitCue(string effect, Func<AbstractBuff, DamageSource, bool> condition) : BuffCue(effect)
{
    protected override void OnEnabled() => Listen(EventKey.GetHit, (hit, _) =>
    {
        if (hit.Defender is { } defender && condition(Buff, hit))
            Show(defender.GetMidPos());
    });
}

/// <summary>Below the owner, at each jump that meets the condition.</summary>
public sealed class JumpCue(string effect, Func<MoveHandler, bool> condition) : BuffCue(effect)
{
    protected override void OnEnabled() => Listen(EventKey.OnCharacterJump, actor =>
    {
        if (actor == Buff.Caster && actor.MoveHandler is { } move && condition(move))
            Show(actor.GetPosition());
    });
}

/// <summary>Shows its effect on the owner at each heal.</summary>
public sealed class HealCue(string effect) : BuffCue(effect)
{
    private float health = float.PositiveInfinity;

    protected override void OnFixedUpdate(float step)
    {
        if (Buff.Caster.GetHealthPoint() > health)
            Show(Buff.Caster.GetMidPos());

        health = Buff.Caster.GetHealthPoint();
    }
}
