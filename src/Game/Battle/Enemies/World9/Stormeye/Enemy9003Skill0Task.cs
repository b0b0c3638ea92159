using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Stormeye: grows a ray of bullets straight down from each eye, the farthest bullet first. A ray that is full starts to turn. The rays
/// outlive the step, but not the caster.
/// </summary>
public sealed class Enemy9003Skill0Task : AnimationRequireSkillTask
{
    /// <summary>Walls and the floor must not use a bullet up.</summary>
    private const int MaxContacts = 99999;

    /// <summary>The eye that is on the left while the caster faces right. A mirrored figure swaps the two.</summary>
    public required SceneObject LeftEye { get; init; }

    public required SceneObject RightEye { get; init; }

    /// <summary>Starts both rays at once without an animation, and completes.</summary>
    public bool RunOnStart { get; init; }

    public string BulletRayTemplate { get; init; } = World9Shots.Ray;

    public string BulletTemplate { get; init; } = World9Shots.Bead;

    public ValueConfigSearch BulletDmg { get; init; } = new("[{0}]Rays_BulletDmg");

    public ValueConfigSearch BulletAmount { get; init; } = new("[{0}]Rays_Amount");

    /// <summary>The speed of a bullet on the way to its place.</summary>
    public ValueConfigSearch BulletVelocity { get; init; } = new("[{0}]Rays_BulletVelocity");

    public ValueConfigSearch BulletDistance { get; init; } = new("[{0}]Rays_Spacing");

    public ValueConfigSearch BulletDelay { get; init; } = new("[{0}]Rays_Interval");

    /// <summary>Seconds for which the bullets last once their ray is full.</summary>
    public ValueConfigSearch Duration { get; init; } = new("[{0}]Rays_Duration");

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public ValueConfigSearch RotateSpeedCircleLeftEye { get; init; } = new("[{0}]Rays_LeftTurnSpeed");

    /// <inheritdoc cref="RotateSpeedCircleLeftEye"/>
    public ValueConfigSearch RotateSpeedCircleRightEye { get; init; } = new("[{0}]Rays_RightTurnSpeed");

    protected override string RequiredEvent => StepAnimation.ATTACK_TRACKING;

    public override void Check(SkillCheck check)
    {
        if (!RunOnStart)
            base.Check(check);
        check.Template(BulletRayTemplate);
        check.Template(BulletTemplate);
        check.TurningSpeed(RotateSpeedCircleLeftEye);
        check.TurningSpeed(RotateSpeedCircleRightEye);
    }

    protected override Task Act()
    {
        if (!RunOnStart)
            return base.Act();

        OnAttack();
        return Task.CompletedTask;
    }

    protected override void OnAttack()
    {
        (SceneObject left, SceneObject right) = Caster.GetFacingDirection() > 0 ? (LeftEye, RightEye) : (RightEye, LeftEye);
        HandToCaster(GrowRay(left, RotateSpeedCircleLeftEye.For(Caster)));
        HandToCaster(GrowRay(right, RotateSpeedCircleRightEye.For(Caster)));
    }

    private async Task GrowRay(SceneObject eye, float turnSpeed)
    {
        Ref<Enemy9003BulletRay> ray = Caster.SkillWork.Own(PlaceRay(eye, turnSpeed));
        float delay = BulletDelay.For(Caster);

        for (int place = BulletAmount.IntFor(Caster); place > 0 && ray.Value is { } growing; place--)
        {
            SpawnVFXMuzzle(eye.Position);
            BulletSimpleDamageObject bullet = ReleaseBullet(growing);
            growing.AddBullet(new Vector2(0, -BulletDistance.For(Caster) * place), bullet);
            bullet.Get<AutoDestroyObject>().SetDuration(delay * place + Duration.For(Caster));
            await Caster.SkillWork.Wait(delay);
        }

        ray.Value?.Play();
    }

    private Enemy9003BulletRay PlaceRay(SceneObject eye, float turnSpeed)
    {
        Enemy9003BulletRay ray = SkillBullet.Place<Enemy9003BulletRay>(BulletRayTemplate, eye.Position);
        ray.Object.SetActive(true);
        ray.Get<AutoFollowObject>().SetFollow(eye);
        ray.SetCaster(Caster);
        ray.Rotate.Speed = new Stat(turnSpeed);
        return ray;
    }

    private BulletSimpleDamageObject ReleaseBullet(Enemy9003BulletRay ray)
    {
        BulletSimpleDamageObject bullet = SkillBullet.Place<BulletSimpleDamageObject>(BulletTemplate, ray.Position);
        bullet.Object.SetParent(ray.Object, keepsWorldPlace: true);
        bullet.SetCaster(Caster);
        bullet.Movement.Speed = SkillBullet.SpeedOf(Caster, BulletVelocity.For(Caster));
        bullet.DmgStat = SkillBullet.DamageOf(Caster, BulletDmg.For(Caster));
        bullet.SetMaxHit(MaxContacts);
        bullet.SetMaxHitToTarget(1);
        return bullet;
    }
}
