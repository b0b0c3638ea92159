using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// A kind of bullet with its tuning rows, and the one way in which skills and their objects release a bullet: shots, fans,
/// rings and throws all end here.
/// </summary>
/// <param name="BulletTemplate">The template; empty where a ring makes the bullets from its own.</param>
/// <param name="KeyPrefix">Tells the rows of several skills apart: "Skill1_" reads "[{0}]Skill1_BulletSize" and so on.</param>
public sealed record SkillBullet(string BulletTemplate = "", string KeyPrefix = "")
{
    public const float ThrowAngle = 45;

    /// <summary>Seconds for which a figure of bullets stands before it flies.</summary>
    private const float PatternStandSeconds = 0.1f;

    /// <summary>The scale: one number, or "a;b" for a random one between the two.</summary>
    public ValueConfigSearch BulletSize { get; init; } = new($"[{{0}}]{KeyPrefix}BulletSize", 1);

    /// <summary>Factors "w;h" of width and height; "0;0" leaves the bullet in its own shape.</summary>
    public ValueConfigSearch BulletSizeRect { get; init; } = new("", "0;0");

    /// <summary>Units a second: one number or "a;b". For a throw, the factor of gravity.</summary>
    public ValueConfigSearch BulletVelocity { get; init; } = new($"[{{0}}]{KeyPrefix}BulletVelocity");

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch BulletDmg { get; init; } = new($"[{{0}}]{KeyPrefix}BulletDmg", 1);

    /// <summary>After how many contacts, walls included, the bullet ends; at least 1.</summary>
    public ValueConfigSearch BulletReflect { get; init; } = new($"[{{0}}]{KeyPrefix}BulletReflect", 1);

    /// <summary>How strongly it homes in on the hero; 0 flies straight.</summary>
    public ValueConfigSearch BulletChaseLevel { get; init; } = new($"[{{0}}]{KeyPrefix}BulletChaseLevel", 0);

    /// <summary>The speed of something that the caster fires, after <c>PreFire</c> listeners have changed it.</summary>
    public static Stat SpeedOf(ActorBase caster, float velocity)
    {
        Stat speed = new(velocity);
        Messenger.Broadcast(EventKey.PreFire, caster, null, new ShotModifiers(new ModifierSource(speed)));
        return speed;
    }

    /// <summary>The caster's present damage times a factor.</summary>
    public static Stat DamageOf(ActorBase caster, float factor) => new(caster.GetStatValue(StatKey.Dmg) * factor);

    /// <summary>Takes a skill object from the pool that is cleared with the room, and places it. It is inactive until played.</summary>
    /// <param name="angle">Degrees counter-clockwise from the right; null keeps the rotation of the template.</param>
    public static T Place<T>(string template, Vector2 position, float? angle = null) where T : Component
    {
        T placed = GameObjectSpawner.Get<T>(template, EPool.Projectile);
        placed.Object.Teleport(position);
        if (angle is { } degrees)
            placed.Rotation = degrees;
        return placed;
    }

    /// <summary>Shows a bullet that is not played yet. It touches nothing until then.</summary>
    public static void Hold(BulletSimpleDamageObject bullet)
    {
        InvokeHitByTrigger trigger = bullet.Get<InvokeHitByTrigger>();
        bullet.Object.SetActive(true);
        trigger.SetCooldown(true);
        bullet.OnBeforePlay += () => trigger.SetCooldown(false);
    }

    /// <summary>Fires one bullet.</summary>
    /// <inheritdoc cref="Place"/>
    public BulletSimpleDamageObject Release(ActorBase caster, Vector2 position, float? angle)
    {
        BulletSimpleDamageObject bullet = Spawn(caster, position, angle);
        bullet.Play();
        return bullet;
    }

    /// <summary>Places and arms one bullet. The caller may change it, and plays it.</summary>
    /// <inheritdoc cref="Place"/>
    public BulletSimpleDamageObject Spawn(ActorBase caster, Vector2 position, float? angle)
    {
        BulletSimpleDamageObject bullet = Place<BulletSimpleDamageObject>(BulletTemplate, position, angle);
        Arm(bullet, caster);
        return bullet;
    }

    /// <summary>Gives a bullet its caster, size, damage, hit limits, speed and homing. It will fly where it points.</summary>
    /// <param name="velocity">In place of <see cref="BulletVelocity"/>.</param>
    public void Arm(BulletSimpleDamageObject bullet, ActorBase caster, float? velocity = null)
    {
        Load(bullet, caster, Math.Max(BulletReflect.IntFor(caster), 1));
        bullet.Movement.Speed = SpeedOf(caster, velocity ?? BulletVelocity.DrawFor(caster));
        bullet.Movement.SetMove(bullet.Forward);

        if (BulletChaseLevel.For(caster) is > 0 and float level && (GameController.Instance?.GetMainActor() ?? caster.FindClosestTarget()) is { } hero)
            bullet.Movement.TrackTarget(level, hero.GetMidTransform());
    }

    /// <summary>Lobs one bullet so that it lands on a point. Its speed follows from the distance, so there is no <c>PreFire</c>.</summary>
    /// <param name="elevation">Degrees above the horizon.</param>
    public BulletSimpleDamageObject Throw(ActorBase caster, Vector2 position, Vector2 destination, float elevation = ThrowAngle)
    {
        BulletSimpleDamageObject bullet = Place<BulletSimpleDamageObject>(BulletTemplate, position);
        Load(bullet, caster, maxHit: 1);

        float gravity = BulletVelocity.For(caster);
        Body body = bullet.Find<Body>() ?? throw new InvalidOperationException($"{BulletTemplate} has no Body, so it would hang in the air when thrown.");
        body.GravityFactor = gravity;
        bullet.Movement.Move(new Stat(0), GameUtility.CalcBallisticVelocityVector(position, destination, elevation, gravity));
        bullet.Play();
        return bullet;
    }

    /// <summary>
    /// Fires one bullet from each marker of a figure. Their size, damage and speed are set at once, because the caster may
    /// be gone when they fly.
    /// </summary>
    /// <param name="patternTemplate">The address of a template with a <see cref="PatternBulletHellBase"/>.</param>
    public void ReleasePattern(ActorBase caster, string patternTemplate, Vector2 position, float? angle = null)
    {
        PatternBulletHellBase pattern = Place<PatternBulletHellBase>(patternTemplate, position, angle);
        pattern.Prepare(BulletTemplate, caster);
        pattern.Arm(this, caster);
        pattern.Delay(PatternStandSeconds, pattern.Play);
    }

    private void Load(BulletSimpleDamageObject bullet, ActorBase caster, int maxHit)
    {
        Vector2 shape = BulletSizeRect.PairFor(caster);
        bullet.SetSize(BulletSize.DrawFor(caster) * (shape == Vector2.Zero ? Vector2.One : shape));
        bullet.SetCaster(caster);
        bullet.DmgStat = DamageOf(caster, BulletDmg.For(caster));
        bullet.SetMaxHit(maxHit);
        bullet.SetMaxHitToTarget(1);
    }
}
