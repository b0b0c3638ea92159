using System.Numerics;

namespace Game.Battle;

/// <summary>
/// The usual shape of an attack: with a target, play an animation, act at each of its "attack_tracking" events, and
/// complete when it is over. Subclasses replace single parts.
/// </summary>
public abstract class AnimatedAttackTask : SkillTask
{
    public string AnimationSkill { get; init; } = "attack/combo_1";

    public int TrackAnimation { get; init; }

    /// <summary>The muzzle effect; empty for none.</summary>
    public string VFX_Name { get; init; } = "";

    /// <summary>The event without which the step could not attack; null if it needs none.</summary>
    protected virtual string? RequiredEvent => StepAnimation.ATTACK_TRACKING;

    public override void Check(SkillCheck check)
    {
        check.Animation(AnimationSkill, RequiredEvent);
        check.Template(VFX_Name);
    }

    protected override Task Act() => TryGetTarget(out _) ? Attack() : Task.CompletedTask;

    /// <summary>The whole attack, once there is a target. Override it to change when the step completes.</summary>
    protected virtual async Task Attack()
    {
        StepAnimation animation = StartAnimation();
        await animation.UntilOver();
        if (animation.Entry.Completions > 0)
            OnCompleteTracking();
    }

    /// <summary>Plays the attack animation and passes its events to <see cref="OnEventTracking"/>.</summary>
    protected virtual StepAnimation StartAnimation() => Play(AnimationSkill, TrackAnimation).OnAnyEvent(OnEventTracking);

    /// <summary>Any event of the attack animation.</summary>
    protected virtual void OnEventTracking(string eventName)
    {
        if (eventName == StepAnimation.ATTACK_TRACKING)
            OnAttack();
    }

    /// <summary>The moment of the blow.</summary>
    protected virtual void OnAttack()
    {
    }

    /// <summary>The attack animation has played to its end without being replaced.</summary>
    protected virtual void OnCompleteTracking()
    {
    }

    protected virtual void SpawnVFXMuzzle(Vector2 position) => ShowEffect(VFX_Name, position);

    /// <summary>Plays the attack animation again a while after each blow, and returns when the last one is over.</summary>
    /// <param name="isLast">Asked after each blow.</param>
    /// <param name="delay">Seconds from a blow to the next start of the animation.</param>
    /// <param name="whenOverEarly">Called if the animation ends before its next start; false ends the attack there.</param>
    protected async Task RepeatAttack(Func<bool> isLast, float delay, Func<bool>? whenOverEarly = null)
    {
        while (StartAnimation() is var animation && await animation.UntilEvent())
        {
            if (isLast())
            {
                await animation.UntilOver();
                return;
            }

            double replay = GameTime.Now + delay;
            if (!await animation.UntilOver(atMost: delay))
                continue;
            if (whenOverEarly?.Invoke() == false)
                return;

            await Wait((float)(replay - GameTime.Now));
        }
    }
}
