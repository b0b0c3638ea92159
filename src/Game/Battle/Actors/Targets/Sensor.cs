/*
 * Finds targets in a circle around a point and drops those that are dead, excluded, of the wrong
 * type, invulnerable or behind a wall. Search and SearchAll first take over the caster's masks and
 * target type, while SearchManually uses what is set at that moment. All of them end in Find,
 * which refills one shared list, so a caller that needs a result for longer must copy it.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>
/// Searches for targets around any point, for skills, bullets and passives. The returned list is reused by the next search.
/// </summary>
public sealed class Sensor : Component
{
    private readonly List<Collider> colliders = [];
    private readonly List<ITarget> foundTargets = [];

    public float DetectRange { get; set; } = 100;

    public int TargetMask { get; set; } = Layers.EnemyHitBox;

    public int WallMask { get; set; } = Layers.Ground;

    public ECharacterType TargetType { get; set; } = ECharacterType.Foes;

    public IReadOnlyList<ITarget> FoundTargets => foundTargets;

    /// <summary>All targets that the caster can attack.</summary>
    public IReadOnlyList<ITarget> SearchAll(ActorBase? caster, Vector2 position, IReadOnlyCollection<ITarget>? exclude = null)
    {
        LookLike(caster);
        Find(caster, position, exclude, int.MaxValue);
        return foundTargets;
    }

    /// <summary>The nearest of them.</summary>
    public ITarget? Search(ActorBase? caster, Vector2 position, IReadOnlyCollection<ITarget>? exclude = null)
    {
        LookLike(caster);
        return SearchManually(caster, position, exclude);
    }

    /// <summary>Searches with the sensor's own layers and character types.</summary>
    public ITarget? SearchManually(ActorBase? caster, Vector2 position, IReadOnlyCollection<ITarget>? exclude = null)
    {
        Find(caster, position, exclude, most: 1);
        return foundTargets is [var first, ..] ? first : null;
    }

    private void LookLike(ActorBase? caster)
    {
        // The copied values stay set after the search, also for a later SearchManually.
        // DetectRange is not copied.
        if (caster?.Sensor is { } sensor)
            (TargetMask, WallMask, TargetType) = (sensor.TargetMask, sensor.WallMask, sensor.TargetType);
    }

    private void Find(ActorBase? caster, Vector2 position, IReadOnlyCollection<ITarget>? exclude, int most)
    {
        foundTargets.Clear();
        // The list is already cleared here, so a null caster gives an empty result, not the
        // previous one.
        if (caster == null)
            return;

        Physics.OverlapCircle(position, DetectRange, colliders, TargetMask);
        foreach (Collider collider in colliders)
        {
            // With a limit of 1, the loop ends at the collider after the first match, in the order
            // that OverlapCircle gave.
            if (foundTargets.Count == most)
                return;

            // The ray comes last, so it is cast only for targets that pass the other tests.
            if (collider.Object.FindAbove<ITarget>() is { IsDead: false } target
                && exclude?.Contains(target) != true
                && (target.GetCharacterType() & TargetType) != 0
                && target is not ActorBase { IsVulnerable: false }
                && Physics.Ray(position, target.GetMidPos() - position, WallMask) == null)
                foundTargets.Add(target);
        }
    }
}
