/*
 * Counts game time from each enabling, plays the optional effect once, then forces every impact
 * handler of the bullet on the same object.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>Makes its bullet explode after some time, with a warning shortly before.</summary>
public sealed class SelfDestructHandler : Component
{
    private float timer;
    private bool activeEffect;
    private bool hasBurst;

    public ValueConfigSearch Seconds { get; init; } = new();

    /// <summary>Seconds between the warning and the explosion.</summary>
    public ValueConfigSearch TimeUntilExplode { get; init; } = new();

    public IPlayable? Effect { get; init; }

    private BulletBase Bullet => field ??= Get<BulletBase>();

    protected override void OnEnabled() => (timer, activeEffect, hasBurst) = (0, false, false);

    protected override void OnFixedUpdate(float step)
    {
        if (hasBurst)
            return;

        timer += GameTime.Delta;
        // With Seconds 3 and TimeUntilExplode 1, the warning plays at 2; if TimeUntilExplode is at
        // least Seconds, it plays on the first step.
        if (!activeEffect && timer >= Seconds.FloatValue - TimeUntilExplode.FloatValue)
        {
            activeEffect = true;
            Effect?.Play();
        }

        if (timer < Seconds.FloatValue)
            return;

        // Set before the loop, so a reset by OnEnabled during an impact is not overwritten.
        hasBurst = true;
        foreach (IImpact impact in Bullet.ImpactHandlers)
            impact.ForceImpact();
    }
}
