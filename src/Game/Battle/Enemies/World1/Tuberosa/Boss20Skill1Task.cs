using Game.Data;

namespace Game.Battle;

/// <summary>Tuberosa: a stomp that hurts everybody within a circle around the caster's feet. The circle is marked during the wind-up.</summary>
public sealed class Boss20Skill1Task : SkillTask
{
    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch DmgSkill { get; init; } = new("[{0}]Stomp_Dmg");

    public ValueConfigSearch RadiusSkill { get; init; } = new("[{0}]Stomp_Radius");

    /// <summary>The address of a template with a <see cref="DamageExplode"/>.</summary>
    public required string DamageEffTemplate { get; init; }

    public required string AnimationDapDat { get; init; }

    /// <summary>Seconds from the start of the animation to its attack event, in which the mark fills up.</summary>
    public required float WindUp { get; init; }

    public override void Check(SkillCheck check)
    {
        check.Animation(AnimationDapDat, StepAnimation.ATTACK_TRACKING);
        check.Template(DamageEffTemplate);
    }

    protected override async Task Act()
    {
        float radius = RadiusSkill.For(Caster);
        Ref<AreaMark> mark = ReturnAtStepEnd(AreaMark.Show(AreaMark.Address, Caster.Position, radius, WindUp));

        await Play(AnimationDapDat).OnAttack(Stomp).UntilOver();

        void Stomp()
        {
            mark.Value?.Object.SetActive(false);
            DamageExplode.SetOff(DamageEffTemplate, Caster.Position, Caster, radius, SkillBullet.DamageOf(Caster, DmgSkill.For(Caster)).Value);
        }
    }
}
