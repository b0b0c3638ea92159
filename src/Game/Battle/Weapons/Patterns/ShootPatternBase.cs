using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>What a pattern may change about its bullets, besides its own values.</summary>
public enum EPatternStat
{
    Gravity = 0,
}

/// <summary>
/// Says where the bullets of a shot come from, where they fly and when they leave. The definition is shared;
/// <see cref="SetUp"/> makes the copy that one actor fires.
/// </summary>
public abstract class ShootPatternBase : Owner
{
    private Dictionary<EPatternStat, float> stats = [];

    /// <summary>They stay with the pattern and are used again by each shot.</summary>
    protected List<ProjectileEmitter> Emitters { get; private set; } = [];

    public virtual ShootPatternBase SetUp(ActorBase actor)
    {
        ShootPatternBase pattern = (ShootPatternBase)MemberwiseClone();
        pattern.Emitters = [];
        pattern.stats = new Dictionary<EPatternStat, float>(stats);
        return pattern;
    }

    /// <summary>Completes when the last bullet has left and the last pause is over.</summary>
    public abstract Task Trigger(Shot shot);

    /// <summary>Shots that are under way end.</summary>
    public void Destroy() => EndFlows();

    public void AddStat(EPatternStat key, float value) => stats[key] = value;

    public float GetStat(EPatternStat key, float defaultValue = 0) => stats.GetValueOrDefault(key, defaultValue);

    /// <summary>Sends one bullet on its way.</summary>
    protected void Release(Shot shot, ProjectileEmitter emitter, float size, SceneObject? target, float offset = 0, float delay = 0)
    {
        BulletBase bullet = GameObjectSpawner.Get<BulletBase>(shot.BulletRef, EPool.Projectile);
        emitter.Shoot(this, shot.Weapon, bullet, target, shot.BulletVelocity, size, offset, delay);
        shot.TellBullet();
    }

    /// <summary>Counts in fixed steps, so that a pattern is the same at every frame rate.</summary>
    protected async Task Pause(float seconds)
    {
        for (double end = Clock.Now + seconds; Clock.Now < end - 1e-6;)
            await NextStep();
    }

    protected void Grow(int emitters)
    {
        while (Emitters.Count < emitters)
            Emitters.Add(new ProjectileEmitter());
    }
}
