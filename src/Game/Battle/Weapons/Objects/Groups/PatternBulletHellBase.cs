using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// A figure of bullets, one for each marker below it. The caller places it, prepares the bullets, gives them their numbers
/// and plays it. Switched off before that, it takes its bullets along.
/// </summary>
public sealed class PatternBulletHellBase : Component
{
    private readonly List<PositionHell> hellPos = [];
    private readonly CopyList<BulletSimpleDamageObject> bullets = new();

    /// <summary>Places a standing bullet at each marker.</summary>
    /// <param name="bulletTemplate">The address of a template with a <see cref="BulletSimpleDamageObject"/>.</param>
    public void Prepare(string bulletTemplate, ActorBase? caster)
    {
        Object.SetActive(true);
        bullets.ReturnAll();
        hellPos.Clear();
        Object.FindAllBelow(hellPos, withInactive: true);
        foreach (PositionHell marker in hellPos)
        {
            BulletSimpleDamageObject bullet = GameObjectSpawner.Get<BulletSimpleDamageObject>(bulletTemplate, EPool.Projectile);
            bullet.SetCaster(caster);
            bullet.Position = marker.Position;
            bullet.Object.Forward = marker.Forward;
            SkillBullet.Hold(bullet);
            bullets.Add(bullet);
        }
    }

    public void SetSizeBullet(float size)
    {
        foreach (BulletSimpleDamageObject bullet in bullets.Living)
            bullet.SetSize(size);
    }

    /// <summary>All bullets share the stat.</summary>
    public void SetDmgBullet(Stat dmgBullet)
    {
        foreach (BulletSimpleDamageObject bullet in bullets.Living)
            bullet.DmgStat = dmgBullet;
    }

    /// <inheritdoc cref="BulletSimpleDamageObject.SetMaxHit"/>
    public void SetMaxHit(int maxHit)
    {
        foreach (BulletSimpleDamageObject bullet in bullets.Living)
            bullet.SetMaxHit(maxHit);
    }

    /// <summary>Each bullet gets a stat of the same value, because a mover clears the modifiers of its speed when its bullet ends.</summary>
    public void SetSpeed(Stat speed)
    {
        foreach (BulletSimpleDamageObject bullet in bullets.Living)
            bullet.Movement.Speed = new Stat(speed.Value);
    }

    /// <summary>Gives the prepared bullets the size, damage, hit limit and speed of a kind of bullet. The limit has no lower bound.</summary>
    public void Arm(SkillBullet kind, ActorBase caster)
    {
        SetSizeBullet(kind.BulletSize.For(caster.Object));
        SetDmgBullet(SkillBullet.DamageOf(caster, kind.BulletDmg.For(caster.Object)));
        SetMaxHit((int)kind.BulletReflect.For(caster.Object));
        SetSpeed(SkillBullet.SpeedOf(caster, kind.BulletVelocity.For(caster.Object)));
    }

    /// <summary>Releases the bullets and returns the pattern to its pool.</summary>
    public void Play()
    {
        foreach (BulletSimpleDamageObject bullet in bullets.Living)
            bullet.Play();
        bullets.Forget();

        // Switched on first, since only a change returns a pattern that was never prepared.
        Object.SetActive(true);
        Object.SetActive(false);
    }

    protected override void OnDisabled() => bullets.ReturnAll();
}
