using System.Numerics;
using Game.Battle;
using Game.Core;

namespace Play;

/// <summary>The shots and enemy bodies that a bot has noticed, with the speed at which it saw them move.</summary>
internal sealed class Dangers(BotProfile profile, RandomSource dice)
{
    private const float Sight = 7;

    /// <summary>A danger that stays in sight, such as a walking enemy, is noticed or overlooked anew after this time.</summary>
    private const float AttentionSpan = 1.5f;

    /// <summary>Anything faster is a pooled shot that was used again elsewhere.</summary>
    private const float Fastest = 30;

    private readonly List<Collider> found = [];
    private readonly List<Sighting> noticed = [];
    private Dictionary<Collider, Sighting> seen = [];
    private Dictionary<Collider, Sighting> seenBefore = [];

    public bool IsEmpty => noticed.Count == 0;

    public void Look(Vector2 from)
    {
        (seen, seenBefore) = (seenBefore, seen);
        seen.Clear();
        noticed.Clear();
        Physics.OverlapCircle(from, Sight, found, Layers.EnemyProjectile | Layers.EnemyHitBox);
        foreach (Collider collider in found)
        {
            if (collider.Object.Layer == LayerId.EnemyHitBox && collider.Object.FindAbove<EnemyBase>() is not { IsDead: false })
                continue;

            Sighting sighting = seen[collider] = Watch(collider);
            if (sighting.IsNoticed && Clock.Now - sighting.Since >= profile.ReactionSeconds)
                noticed.Add(sighting);
        }
    }

    /// <summary>How far the nearest danger will be from a point after some seconds, if all keep their speed.</summary>
    public float DistanceTo(Vector2 point, float seconds)
    {
        float nearest = float.PositiveInfinity;
        foreach (Sighting danger in noticed)
        {
            Vector2 relative = point - danger.Velocity * seconds;
            nearest = MathF.Min(nearest, Vector2.Distance(relative, danger.Collider.NearestTo(relative)));
        }

        return nearest;
    }

    private Sighting Watch(Collider collider)
    {
        Vector2 place = collider.Bounds.Centre;
        double now = Clock.Now;
        if (!seenBefore.TryGetValue(collider, out Sighting before) || now <= before.At)
            return new Sighting(collider, place, Vector2.Zero, now, now, now, dice.Chance(profile.Attention));

        Vector2 velocity = (place - before.Place) / (float)(now - before.At);
        Sighting sighting = before with { Place = place, Velocity = velocity.Length() > Fastest ? Vector2.Zero : velocity, At = now };
        return now - before.Judged < AttentionSpan ? sighting : sighting with { Judged = now, IsNoticed = dice.Chance(profile.Attention) };
    }

    private readonly record struct Sighting(Collider Collider, Vector2 Place, Vector2 Velocity, double At, double Since, double Judged, bool IsNoticed);
}
