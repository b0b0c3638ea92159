using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Pyrelotus: throws a number of fireballs at the target, one for each playing of the shot animation, then idles for one loop.</summary>
public sealed class Boss30Skill1Task : SkillTask
{
    private const string Idle = "idle";

    public string Muzzle { get; init; } = "VFX_Boss30_Skill1_Muzzle";

    /// <summary>Fireballs in a cast; the first is thrown in any case.</summary>
    public ValueConfigSearch AmountBall { get; init; } = new("[{0}]Fireball_Amount");

    public ValueConfigSearch RadiusExplosion { get; init; } = new("[{0}]Fireball_Radius");

    /// <summary>Its template needs an <see cref="IRadiusRequire"/>.</summary>
    public required SkillBullet Ball { get; init; }

    public ShotPoint BeltPos { get; init; }

    public string Skill1First { get; init; } = "fireball/start";

    public string Skill1Shot { get; init; } = "fireball";

    /// <summary>Fireballs thrown in the current cast.</summary>
    public int CurrentBullet { get; private set; }

    public override void Check(SkillCheck check)
    {
        check.Animation(Skill1First, StepAnimation.ATTACK_TRACKING);
        check.Animation(Skill1Shot, StepAnimation.ATTACK_TRACKING);
        check.Animation(Idle);
        check.Template(Muzzle);
    }

    protected override async Task Act()
    {
        if (!TryGetTarget(out _))
            return;

        CurrentBullet = 0;
        await Play(Skill1First).OnAttack(Throw).UntilOver();

        while (CurrentBullet < AmountBall.IntFor(Caster))
            await Play(Skill1Shot).OnAttack(Throw).UntilOver();

        await Play(Idle, isLoop: true).UntilOver();
    }

    private void Throw()
    {
        CurrentBullet++;

        if (!TryGetTarget(out ITarget? target))
        {
            CompleteNow();
            return;
        }

        Vector2 from = BeltPos.On(Caster);
        BulletSimpleDamageObject ball = Ball.Spawn(Caster, from, GetAngleToTarget(from));

        GameObjectSpawner.Get<EffectAbstract>(Muzzle).ActiveTowards(from, target.GetMidPos() - from);
        Caster.PlaySound("Pyrelotus/Fireball");
        AimAtTarget(target.GetMidPos());
        ball.Get<IRadiusRequire>().Radius = new Stat(RadiusExplosion.For(Caster));
        ball.SetMaxHit(1);
        ball.Play();
    }
}
