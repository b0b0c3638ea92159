using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Spits poison at the target at each attack event. A hit poisons it; a miss leaves a puddle on the ground or the wall.</summary>
public class ActorShotPoisonTask : AnimatedAttackTask
{
    /// <summary>Shot and puddle are one cause, so that a target is not poisoned by both at once.</summary>
    private const string Source = "Enemy";

    private const float SurfaceProbe = 1.5f;

    /// <summary>The probe starts this far back, as the shot may have entered the surface already.</summary>
    private const float ProbeBackwards = 0.5f;

    /// <summary>Shorter, so that the puddle of a lob stays on its mark.</summary>
    private const float LobBackwards = 0.2f;

    private const float DeepestDrip = 30;

    public ActorShotPoisonTask() => TrackAnimation = 1;

    public required SkillBullet Bullet { get; init; }

    /// <summary>The address of a template with a <see cref="PoisonObject"/>.</summary>
    public required string PoisonPrefab { get; init; }

    public ShotPoint Pos { get; init; }

    /// <summary>Lobs the shot onto a mark at the target's feet, this many degrees above the horizon; null spits it straight.</summary>
    public float? LobAngle { get; init; }

    /// <summary>The scale of the puddle.</summary>
    public ValueConfigSearch RadiusPoison { get; init; } = new("[{0}]RadiusPoison", 1);

    /// <summary>Seconds for which the puddle lies.</summary>
    public ValueConfigSearch DurationPoison { get; init; } = new("[{0}]DurationPoison");

    /// <summary>Seconds between two attempts of the puddle to poison.</summary>
    public ValueConfigSearch TimeIntervalPoison { get; init; } = new("[{0}]TimeIntervalPoison");

    /// <summary>The factor of the caster's damage in each tick of the poison.</summary>
    public ValueConfigSearch DmgPerTickPoison { get; init; } = new("[{0}]DmgPerTickPoison");

    /// <summary>Seconds for which a target stays poisoned.</summary>
    public ValueConfigSearch DurationStatusPoison { get; init; } = new("[{0}]DurationStatusPoison");

    /// <summary>Seconds between two ticks.</summary>
    public ValueConfigSearch TimeIntervalPoisonStatus { get; init; } = new("[{0}]TimeIntervalPoisonStatus");

    public int GroundMask { get; init; } = Layers.Ground;

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(PoisonPrefab);
    }

    protected override void OnAttack()
    {
        if (!TryGetTarget(out ITarget? victim))
        {
            CompleteNow();
            return;
        }

        ActorBase caster = Caster;
        BulletSimpleDamageObject bullet = Release(Pos.On(caster), victim);
        SpawnVFXMuzzle(bullet.Position);

        // Shared, so that a change of the caster's damage still counts for a shot in flight.
        bullet.DmgStat = caster.Stats.GetStat(StatKey.Dmg) ?? bullet.DmgStat;
        bullet.Get<InvokeHitByTrigger>().OnTrigger += (_, target) =>
        {
            if (target == null)
                Spill(caster, bullet.Position, bullet.Forward);
            else
                Poison(caster, target as ActorBase);
        };
    }

    private BulletSimpleDamageObject Release(Vector2 position, ITarget target)
    {
        if (LobAngle is not { } elevation)
            return Bullet.Release(Caster, position, GetAngleToTarget(position));

        BulletSimpleDamageObject lob = Bullet.Throw(Caster, position, target.GetPosition(), elevation);
        LobMark.Show(lob.Get<Body>(), GroundMask, RadiusPoison.For(Caster));
        return lob;
    }

    private void Poison(ActorBase caster, ActorBase? target)
    {
        if (target?.StatusEngine.AddStatus(caster, EStatus.Poison, Source) is not { } poison)
            return;

        poison.SetCooldown(TimeIntervalPoisonStatus.For(caster));
        poison.SetDmgMul(DmgPerTickPoison.For(caster));
        poison.SetDuration(DurationStatusPoison.For(caster));
    }

    /// <summary>The puddle lies on the surface that the shot hit, or upright where none is found. A lob runs down to the floor.</summary>
    private void Spill(ActorBase caster, Vector2 position, Vector2 direction)
    {
        Hit? surface = LobAngle == null
            ? Physics.Ray(position - direction * ProbeBackwards, direction * (ProbeBackwards + SurfaceProbe), GroundMask)
            : Physics.Ray(position - direction * LobBackwards, -Vector2.UnitY * DeepestDrip, GroundMask);
        float tilt = GameUtility.GetAngle(surface?.Normal ?? Vector2.UnitY) - 90;
        PoisonObject puddle = SkillBullet.Place<PoisonObject>(PoisonPrefab, surface?.Point ?? position, tilt);
        puddle.SetSize(RadiusPoison.For(caster));
        puddle.Get<InvokeHitByTrigger>().SetIsFullTimeHit(true);
        puddle.Get<InvokeHitByTrigger>().SetIntervalTime(TimeIntervalPoison.For(caster));
        puddle.Get<AutoDestroyObject>().SetDuration(DurationPoison.For(caster));
        puddle.SetCaster(caster);
        puddle.SetSource(Source);
        puddle.SetDuration(new Stat(DurationStatusPoison.For(caster)));
        puddle.SetInterval(new Stat(TimeIntervalPoisonStatus.For(caster)));
        puddle.SetDamage(new Stat(DmgPerTickPoison.For(caster)));
        puddle.Play();
    }
}
