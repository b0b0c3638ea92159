using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Values of the bullets that a pattern may replace.</summary>
public enum EPatternStat
{
    Gravity = 0,
}

/// <summary>
/// Determines the number, places, directions and times of a shot's bullets. The definition is shared;
/// <see cref="SetUp"/> creates the instance that one actor uses.
/// </summary>
public abstract class ShootPatternBase : Owner
{
    private Dictionary<EPatternStat, float> stats = [];

    /// <summary>Reused for each shot.</summary>
    protected List<ProjectileEmitter> Emitters { get; private set; } = [];

    public virtual ShootPatternBase SetUp(ActorBase actor)
    {
        ShootPatternBase pattern = (ShootPatternBase)MemberwiseClone();
        pattern.Emitters = [];
        pattern.stats = new Dictionary<EPatternStat, float>(stats);
        return pattern;
    }

    /// <summary>Completes after the last bullet and the last pause.</summary>
    public abstract Task Trigger(Shot shot);

    /// <summary>Cancels shots in progress.</summary>
    public void Destroy() => EndFlows();

    public void AddStat(EPatternStat key, float value) => stats[key] = value;

    public float GetStat(EPatternStat key, float defaultValue = 0) => stats.GetValueOrDefault(key, defaultValue);

    /// <summary>Fires one bullet.</summary>
    protected void Release(Shot shot, ProjectileEmitter emitter, float size, SceneObject? target, float offset = 0, float delay = 0)
    {
        BulletBase bullet = GameObjectSpawner.Get<BulletBase>(shot.BulletRef, EPool.Projectile);
        emitter.Shoot(this, shot.Weapon, bullet, target, shot.BulletVelocity, size, offset, delay);
        shot.OnBulletReleased();
    }

    /// <summary>Waits in fixed steps, so that a pattern does not depend on the frame rate.</summary>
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
