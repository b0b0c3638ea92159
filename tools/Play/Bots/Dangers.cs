using System.Numerics;
using Game.Battle;
using Game.Core;

namespace Play;

/// <summary>The shots, bodies, hazards and warnings that a bot has noticed.</summary>
internal sealed class Dangers(BotProfile profile, RandomSource dice)
{
    private const float Sight = 7;

    /// <summary>A danger that stays in sight, such as a walking enemy, is noticed or overlooked anew after this time.</summary>
    private const float AttentionSpan = 1.5f;

    /// <summary>A beam follows the line that announced it, so that place is avoided for a while after the line has gone.</summary>
    private const float BeamSeconds = 0.5f;

    private readonly List<Collider> colliders = [];
    private readonly List<SceneObject> copies = [];
    private readonly List<Threat> noticed = [];
    private Dictionary<Component, Sighting> seen = [];
    private Dictionary<Component, Sighting> seenBefore = [];

    public bool IsEmpty => noticed.Count == 0;

    /// <summary>Where a boss's beam, or the line that announces it, starts; null while the bot has noticed none.</summary>
    public Vector2? BeamSource => noticed.FindIndex(static threat => threat is { IsLine: true, Source: not (AimLine or LandingMark or LaserEye) }) is >= 0 and int first ? noticed[first].Place : null;

    /// <summary>The bot has noticed that the whole floor burns or is about to, or that a boss will dash along it.</summary>
    public bool IsFloorHot => noticed.Exists(static threat => threat.Source is FloorGlow or DashLane || threat.Source.Find<FireRay>() != null);

    /// <summary>The line before a beam does not hurt, so a bot on its way into cover walks through it.</summary>
    public bool IgnoresWarningLines { get; set; }

    public void Look(Vector2 from)
    {
        (seen, seenBefore) = (seenBefore, seen);
        seen.Clear();
        noticed.Clear();

        Physics.OverlapCircle(from, Sight, colliders, Layers.EnemyProjectile | Layers.EnemyHitBox | Layers.Zone);
        foreach (Collider collider in colliders)
        {
            if (Hurts(collider))
                See(collider);
        }

        SeeAll<CircleCollider>(World7Shots.FallingRock);
        SeeAll<CircleCollider>(World7Shots.FallingChip);
        SeeAll<LandingMark>(LandingMark.Address);
        SeeAll<AreaMark>(AreaMark.Address);
        SeeAll<FloorGlow>(FloorGlow.Address);
        SeeAll<DashLane>(DashLane.Address, static lane => lane.Object.FindAbove<EnemyBoss>() != null);
        SeeAll<AimLine>(AimLine.Address);
        SeeAll<WarningLine>(BossObjects.Line);
        SeeAll<LaserEye>(World5Shots.Lens, static eye => eye.IsActivated);
        RememberLines();
    }

    /// <summary>How far the nearest danger will be from a point after some seconds.</summary>
    public float DistanceTo(Vector2 point, float seconds)
    {
        float nearest = float.PositiveInfinity;
        foreach (Threat threat in noticed)
        {
            if (!(IgnoresWarningLines && threat.Source is WarningLine))
                nearest = MathF.Min(nearest, threat.DistanceTo(point, seconds));
        }

        return nearest;
    }

    private static bool Hurts(Collider collider) => collider.Object.Layer switch
    {
        LayerId.EnemyHitBox => collider.Object.FindAbove<EnemyBase>() is { IsDead: false },
        LayerId.Zone => collider.Find<SeaUrchinObject>() != null,
        _ => true,
    };

    private void SeeAll<T>(string address, Func<T, bool>? isDanger = null) where T : Component
    {
        copies.Clear();
        Host.Current.Copies.FindInUse(address, copies);
        foreach (SceneObject copy in copies)
        {
            T source = copy.Get<T>();
            if (isDanger?.Invoke(source) != false)
                See(source);
        }
    }

    private void RememberLines()
    {
        foreach ((Component source, Sighting sighting) in seenBefore)
        {
            if (source is WarningLine && sighting.IsNoticed && Clock.Now - sighting.At < BeamSeconds && seen.TryAdd(source, sighting))
                noticed.Add(sighting.Threat);
        }
    }

    private void See(Component source)
    {
        if (seen.ContainsKey(source))
            return;

        Sighting sighting = seen[source] = Watch(Threat.Of(source));
        if (sighting.IsNoticed && Clock.Now - sighting.Since >= profile.ReactionSeconds)
            noticed.Add(sighting.Threat);
    }

    private Sighting Watch(Threat threat)
    {
        double now = Clock.Now;
        if (!seenBefore.TryGetValue(threat.Source, out Sighting before) || now <= before.At)
            return new Sighting(threat, now, now, now, dice.Chance(profile.Attention));

        Sighting sighting = before with { Threat = threat.Since(before.Threat, (float)(now - before.At)), At = now };
        return now - before.Judged < AttentionSpan ? sighting : sighting with { Judged = now, IsNoticed = dice.Chance(profile.Attention) };
    }

    private readonly record struct Sighting(Threat Threat, double At, double Since, double Judged, bool IsNoticed);
}
