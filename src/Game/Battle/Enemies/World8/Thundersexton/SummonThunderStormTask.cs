using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Raises a <see cref="ThunderStorm"/> that outlives the step. A newer storm replaces the older one.</summary>
public sealed class SummonThunderStormTask : AnimationRequireSkillTask
{
    private Ref<ThunderStorm> thunderStormObj;

    public string ThunderStormTemplate { get; init; } = ThunderStorm.Address;

    /// <summary>Called at the attack event, before the storm rises.</summary>
    public Action? EventTracking { get; init; }

    public ValueConfigSearch ThunderStormDuration { get; init; } = new("[{0}]Storm_Duration");

    /// <summary>The share that is added to the hero's speed; negative to slow him.</summary>
    public ValueConfigSearch AffectSpeedMod { get; init; } = new("[{0}]Storm_SpeedMod");

    /// <summary>The share that is added to each hit of the caster.</summary>
    public ValueConfigSearch AffectDmgIncrease { get; init; } = new("[{0}]Storm_DmgIncrease");

    protected override string RequiredEvent => StepAnimation.ATTACK_TRACKING;

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(ThunderStormTemplate);
    }

    protected override void OnAttack()
    {
        EventTracking?.Invoke();
        thunderStormObj.Value?.Object.SetActive(false);

        ThunderStorm storm = SkillBullet.Place<ThunderStorm>(ThunderStormTemplate, Vector2.Zero);
        storm.SetCaster(Caster);
        storm.Rise(MainActor, ThunderStormDuration.For(Caster), AffectSpeedMod.For(Caster), AffectDmgIncrease.For(Caster));
        thunderStormObj = Caster.SkillWork.Own(storm);
    }
}
