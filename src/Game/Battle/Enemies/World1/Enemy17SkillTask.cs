/*
 * Throws one wheel per step, at the first tracked animation event. OnEventTracking ends the step
 * and, if there is a target, calls Throw, which places the ball and has it spawn its bullets. Arm
 * prepares each bullet and pushes it outwards, after which the ball's own movement and rotation
 * take over.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Thornfist: throws a spinning wheel of bullets at the target, and completes with the throw.</summary>
public sealed class Enemy17SkillTask : AnimatedAttackTask
{
    public Enemy17SkillTask() => TrackAnimation = 1;

    /// <summary>The address of a template with an <see cref="Enemy17CircleBall"/>.</summary>
    public required string CircleBallTemplate { get; init; }

    public ShotPoint ShotPos { get; init; }

    public Particles? MuzzlePS { get; init; }

    /// <summary>Size and damage of the bullets. The wheel makes and carries them.</summary>
    public SkillBullet Bullet { get; init; } = new() { BulletVelocity = 0 };

    public ValueConfigSearch CircleMoveSpeed { get; init; } = new("[{0}]CircleMoveSpeed");

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch CircleRotateSpeed { get; init; } = new("[{0}]CircleRotateSpeed");

    public ValueConfigSearch CircleRadius { get; init; } = new("[{0}]CircleRadius");

    public ValueConfigSearch CircleAmount { get; init; } = new("[{0}]CircleAmount");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(CircleBallTemplate);
    }

    protected override void OnEventTracking(string eventName)
    {
        // An animation can raise more events after the throw; they must not throw a second wheel.
        if (IsCompleted)
            return;

        // Completes before the target is looked up, so a step without a target also ends, with the
        // muzzle effect but no wheel.
        CompleteNow();
        MuzzlePS?.Play();
        if (TryGetTarget(out ITarget? target))
            Throw((target.GetMidPos() - Caster.GetMidPos()).Unit());
    }

    private void Throw(Vector2 direction)
    {
        Enemy17CircleBall ball = SkillBullet.Place<Enemy17CircleBall>(CircleBallTemplate, ShotPos.On(Caster));
        SpawnVFXMuzzle(ball.Position);
        ball.SetCaster(Caster);
        ball.SpawnItem(CircleAmount.IntFor(Caster), 1, Arm);
        ball.Movement.Speed = SkillBullet.SpeedOf(Caster, CircleMoveSpeed.For(Caster));
        ball.Rotate.Speed = new Stat(CircleRotateSpeed.For(Caster));
        ball.Movement.SetDirection(direction);
        ball.Play();
    }

    /// <summary>
    /// Handed to SpawnItem as the callback for the spawned bullets.
    /// </summary>
    private void Arm(CharacterObjectBase item)
    {
        Bullet.Arm(item.Get<BulletSimpleDamageObject>(), Caster);
        // Shifts the bullet along its own forward: with forward (0, 1) and a radius of 2 it moves
        // by (0, 2).
        item.Position += item.Forward * CircleRadius.For(Caster);
        item.Play();
    }
}
