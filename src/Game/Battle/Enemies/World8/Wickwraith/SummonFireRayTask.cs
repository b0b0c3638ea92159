using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Lets the floor glow, then lays a <see cref="FireRay"/> along it. While the step's last ray burns, it completes at once.</summary>
public sealed class SummonFireRayTask : AnimationRequireSkillTask
{
    private const float DeepestDrop = 1000;

    private Ref<FireRay> fireRay;
    private Ref<FloorGlow> glow;

    public string FireRayTemplate { get; init; } = FireRay.Address;

    public ValueConfigSearch FireRayDuration { get; init; } = new("[{0}]Fire_Duration");

    /// <summary>The factor of the caster's damage that each burn deals.</summary>
    public ValueConfigSearch FireDmgStatus { get; init; } = new("[{0}]Fire_BurnDmg");

    public ValueConfigSearch FireDmgIntervalStatus { get; init; } = new("[{0}]Fire_BurnInterval");

    public ValueConfigSearch FireDurationStatus { get; init; } = new("[{0}]Fire_BurnDuration");

    public int GroundMask { get; init; } = Layers.Ground;

    protected override string RequiredEvent => StepAnimation.ATTACK_TRACKING;

    private Vector2 Floor => new(0, Physics.Ray(Caster.GetMidPos(), -Vector2.UnitY * DeepestDrop, GroundMask)?.Point.Y ?? 0);

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(FireRayTemplate);
    }

    protected override Task Attack()
    {
        if (fireRay.Value != null)
            return Task.CompletedTask;

        glow = ReturnAtStepEnd(SkillBullet.Place<FloorGlow>(FloorGlow.Address, Floor));
        glow.Value!.Object.SetActive(true);
        return base.Attack();
    }

    protected override void OnAttack()
    {
        FireRay ray = SkillBullet.Place<FireRay>(FireRayTemplate, Floor);

        glow.Value?.Object.SetActive(false);
        ray.SetCaster(Caster);
        ray.Ignite(FireRayDuration.For(Caster), SetOnFire);
        fireRay = Caster.SkillWork.Own(ray);
    }

    private void SetOnFire(ActorBase hero)
    {
        if (hero.StatusEngine.AddStatus(Caster, EStatus.Flame, this) is not { } flame)
            return;

        flame.SetDuration(FireDurationStatus.For(Caster));
        flame.SetDmgMul(FireDmgStatus.For(Caster));
        flame.SetCooldown(FireDmgIntervalStatus.For(Caster));
    }
}
