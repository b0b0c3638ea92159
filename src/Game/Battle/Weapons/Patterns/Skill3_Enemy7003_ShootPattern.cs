/*
 * Each shot releases one bullet per entry of Offsets, all in the same call. SetUp gives an actor
 * its own copy with the bullet size read for that actor, and Trigger uses that size for each
 * bullet.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Fires bullets from fixed places in fixed directions.</summary>
public sealed class Skill3_Enemy7003_ShootPattern : ShootPatternBase
{
    private float size = 1;

    /// <summary>The places, relative to the muzzle.</summary>
    public IReadOnlyList<Vector2> Offsets { get; init; } = [];

    /// <summary>The direction for each place.</summary>
    public IReadOnlyList<Vector2> Directions { get; init; } = [];

    public ValueConfigSearch BulletSize { get; init; } = new("", "1");

    public override ShootPatternBase SetUp(ActorBase actor)
    {
        // The base clones this object, so the cast holds and the shared definition keeps its own
        // size.
        Skill3_Enemy7003_ShootPattern pattern = (Skill3_Enemy7003_ShootPattern)base.SetUp(actor);
        pattern.size = BulletSize.Clone().For(actor.Object);
        return pattern;
    }

    public override Task Trigger(Shot shot)
    {
        if (shot.Holder.IsDead)
            return Task.CompletedTask;

        // Grow only adds emitters, so the loop counts Offsets instead. Directions needs at least
        // as many entries, or the indexer throws after earlier bullets have left.
        Grow(Offsets.Count);
        for (int i = 0; i < Offsets.Count; i++)
        {
            Emitters[i].Position = shot.Muzzle + Offsets[i];
            Emitters[i].Direction = Directions[i];
            // A facing of (3, 4) gives power 5; a zero facing gives 1 instead of 0.
            Emitters[i].Power = shot.Facing == Vector2.Zero ? 1 : shot.Facing.Length();
            Release(shot, Emitters[i], size, shot.TrackingTarget?.GetMidTransform());
        }

        return Task.CompletedTask;
    }
}
