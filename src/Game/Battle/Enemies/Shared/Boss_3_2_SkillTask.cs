using Game.Data;

namespace Game.Battle;

/// <summary>Tollhorn and others: sends a turning ring of bullets at the target. A bullet that touches something leaves the ring and flies on alone.</summary>
public class Boss_3_2_SkillTask : AnimatedAttackTask
{
    public Boss_3_2_SkillTask() => (TrackAnimation, VFX_Name) = (1, "VFX_Boss_3002_Shoot");

    /// <summary>The address of a template with a <see cref="CirclePatternBulletSpawner"/>. It takes its bullets along when it ends.</summary>
    public required string CircleTemplate { get; init; }

    public ShotPoint ShotPos { get; init; }

    /// <summary>Size, damage and contacts of the bullets. The ring makes them and gives them its speed.</summary>
    public SkillBullet Bullet { get; init => field = value with { BulletVelocity = 0 }; } = new() { BulletVelocity = 0 };

    public ValueConfigSearch CircleVelocity { get; init; } = new("[{0}]CircleVelocity");

    public ValueConfigSearch CircleBulletDistanceFromCenter { get; init; } = new("[{0}]CircleRadius");

    public ValueConfigSearch CircleAmountBullet { get; init; } = new("[{0}]CircleAmount");

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch CircleRotateSpeed { get; init; } = new("[{0}]CircleRotateSpeed");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(CircleTemplate);
        check.TurningSpeed(CircleRotateSpeed);
    }

    protected override void OnAttack()
    {
        SpawnVFXMuzzle(ShotPos.On(Caster));
        ReleaseBullet();
    }

    /// <summary>One ring.</summary>
    protected virtual void ReleaseBullet()
    {
        if (!TryGetTarget(out ITarget? target))
        {
            CompleteNow();
            return;
        }

        CirclePatternBulletSpawner ring = SkillBullet.Place<CirclePatternBulletSpawner>(CircleTemplate, ShotPos.On(Caster));
        ring.SpawnItem(CircleAmountBullet.IntFor(Caster), 1, bullet => OnCreateBullet(bullet, ring));
        ring.SetCaster(Caster);
        ring.Rotate.Speed = new Stat(CircleRotateSpeed.For(Caster));

        // SetDirection would also turn and flip the ring, and its bullets with it.
        ring.Movement.Move(SkillBullet.SpeedOf(Caster, CircleVelocity.For(Caster)), (target.GetMidPos() - ring.Position).Unit());
        ring.Play();
    }

    private static void Shed(BulletSimpleDamageObject bullet, CirclePatternBulletSpawner ring)
    {
        bullet.RaiseBeforePlay();
        if (bullet.Object.Parent != ring.Object)
            return;

        bullet.Object.SetParent(ring.Object.Parent!, keepsWorldPlace: true);
        bullet.Movement.SetDirection(bullet.Forward);
        bullet.Movement.IsActive = true;
    }

    private void OnCreateBullet(BulletSimpleDamageObject bullet, CirclePatternBulletSpawner ring)
    {
        bullet.Position += bullet.Forward * CircleBulletDistanceFromCenter.For(Caster);
        Bullet.Arm(bullet, Caster, CircleVelocity.For(Caster));
        bullet.Movement.IsActive = false;
        bullet.Play();
        bullet.Get<InvokeHitByTrigger>().OnTrigger += (_, _) => Shed(bullet, ring);
    }
}
