using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>
/// The cycle that the ranged weapons of enemies share: the trigger starts the attack, the animation's event releases all
/// shoot patterns, and the attack ends when they are done. Every attack ends exactly once, also one that is cut off.
/// </summary>
public abstract class EnemyWeapon : WeaponBase
{
    private const float ShotVolume = 0.8f;

    private ShootPatternBase[] patterns = [];
    private int attacksUnderWay;
    private bool isDestroyed;

    /// <summary>The sound of a volley; empty for none.</summary>
    public string FireStartSFX { get; init; } = "";

    /// <summary>Each projectile plays one of them.</summary>
    public IReadOnlyList<string> FireSFXs { get; init; } = [];

    /// <summary>The projectile template of each pattern.</summary>
    public IReadOnlyList<string> BulletRefs { get; init; } = [];

    public IReadOnlyList<ShootPatternBase> ShootPatterns { get; init; } = [];

    /// <summary>False releases the volley at once instead of at the animation's event.</summary>
    public bool EventTriggerShot { get; init; } = true;

    public string MuzzleEffectRef { get; init; } = "";

    /// <summary>Shown at the shoot point when a trigger is accepted.</summary>
    public string PreTriggerEffectRef { get; init; } = "";

    protected virtual float StartVolume => ShotVolume;

    /// <summary>True refuses triggers during an attack and counts the interval from its end; false counts it from the trigger.</summary>
    protected virtual bool Blocks => true;

    public override WeaponBase SetUp(Character holder)
    {
        EnemyWeapon weapon = (EnemyWeapon)base.SetUp(holder);
        if (BulletRefs.Count < ShootPatterns.Count)
            Logger.LogWarningOnce($"[Enemy] The weapon of {holder.Object.Name} has more patterns than projectiles.");
        weapon.patterns = [.. ShootPatterns.Take(BulletRefs.Count).Select(pattern => pattern.SetUp(holder))];
        return weapon;
    }

    public override bool CanTrigger() => !isDestroyed && !(Blocks && attacksUnderWay > 0) && base.CanTrigger();

    public override bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded)
    {
        if (!CanTrigger())
            return false;

        CountTrigger();
        ShowEffect(PreTriggerEffectRef, triggerPos, facing);
        Character.Run(Attack(new EnemyAttack(triggerPos, target, facing, trackingTarget), onEnded));
        return true;
    }

    public override void Destroy()
    {
        base.Destroy();
        isDestroyed = true;
        foreach (ShootPatternBase pattern in patterns)
            pattern.Destroy();
        patterns = [];
    }

    /// <summary>Starts all patterns side by side, and completes when the last of them has.</summary>
    protected virtual Task TriggerPattern(EnemyAttack attack) =>
        Task.WhenAll(patterns.Select((pattern, index) => TriggerOne(pattern, BulletRefs[index], attack)).ToArray());

    /// <summary>The facing and the bullet velocity that a pattern fires with. Called once for each pattern of a volley.</summary>
    protected virtual (Vector2 Facing, float Velocity) Aim(ShootPatternBase pattern, EnemyAttack attack) => (attack.Facing, GetBulletVelocity());

    /// <summary>Called after each projectile.</summary>
    protected virtual void OnShot(EnemyAttack attack, Vector2 facing)
    {
        PlayShotSFX();
        ShowEffect(MuzzleEffectRef, attack.TriggerPos, facing);
    }

    /// <summary>What comes between the volley and the end of the attack.</summary>
    protected virtual Task AfterVolley() => Task.CompletedTask;

    protected void PlayShotSFX()
    {
        if (FireSFXs.Count > 0)
            Character.SoundHandler?.PlayOneShot(Sounds.Find(Dice.Pick(FireSFXs)), ShotVolume);
    }

    protected static void ShowEffect(string address, SceneObject point, Vector2 facing)
    {
        if (address != "")
            GameObjectSpawner.Get<EffectAbstract>(address).ActiveTowards(point.Position, facing).SetParent(point);
    }

    private async Task Attack(EnemyAttack attack, Action? onEnded)
    {
        attacksUnderWay++;
        try
        {
            if (EventTriggerShot && !await AttackCue.Wait(Character))
                return;
            if (isDestroyed || Character.IsStun)
                return;

            if (FireStartSFX != "")
                Character.SoundHandler?.PlayOneShot(Sounds.Find(FireStartSFX), StartVolume);
            await TriggerPattern(attack);
            await AfterVolley();
        }
        finally
        {
            attacksUnderWay--;
            if (Blocks)
                RestartInterval();
            onEnded?.Invoke();
        }
    }

    private Task TriggerOne(ShootPatternBase pattern, string bullet, EnemyAttack attack)
    {
        (Vector2 facing, float velocity) = Aim(pattern, attack);
        Shot shot = new(this) { BulletReleased = () => OnShot(attack, facing) };
        shot.Begin(attack.TriggerPos, attack.Target, facing, attack.TrackingTarget, bullet, velocity);
        return pattern.Trigger(shot);
    }
}
