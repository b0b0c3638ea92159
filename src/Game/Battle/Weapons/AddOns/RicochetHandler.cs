/*
 * Turns each counted contact into a search for the next target and steers the bullet there,
 * keeping the targets already hit in a list that lasts one flight.
 */
namespace Game.Battle;

/// <summary>Redirects its bullet from the target it hit to the nearest other one, never to the same target twice.</summary>
public sealed class RicochetHandler : Component, ITriggerListener
{
    private readonly List<ITarget> lastTargets = [];

    private BulletBase Bullet => field ??= Get<BulletBase>();

    private Sensor? Sensor => field ??= Find<Sensor>();

    public void OnTriggerBegin(Collider other)
    {
        if (Bullet.CurrentRicochet < Bullet.MaxRicochet && Touch.Counts(other, out ITarget? target))
            Ricochet(target);
    }

    /// <summary>
    /// Bullets are pooled, so targets of the previous flight must be forgotten.
    /// </summary>
    protected override void OnEnabled() => lastTargets.Clear();

    private void Ricochet(ITarget? target)
    {
        if (target != null && target == Bullet.Caster)
            return;

        // Stays false unless a next target is found below.
        Bullet.CanRicochet = false;
        if (target == null)
            return;

        // Added before the search, so that it excludes the target just hit.
        lastTargets.Add(target);
        if (Sensor?.Search(Bullet.Caster, Position, lastTargets) is not { } next)
            return;

        Bullet.CanRicochet = true;
        Bullet.TurnTo(next);
    }
}
