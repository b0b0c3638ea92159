using System.Numerics;

namespace Game.Battle;

/// <summary>Hexagem: places a curse in the room at the animation's attack event.</summary>
public sealed class Boss10001Skill2Task : AnimationRequireSkillTask
{
    /// <summary>The address of a template with a <see cref="TheWeakenedCurseObject"/>.</summary>
    public required string WeakenedCurseTemplate { get; init; }

    /// <summary>A point of the world.</summary>
    public required Vector2 PositionCurse { get; init; }

    protected override string? RequiredEvent => StepAnimation.ATTACK_TRACKING;

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.TemplateWithRows(WeakenedCurseTemplate);
    }

    protected override void OnAttack()
    {
        CharacterObjectBase curse = SkillBullet.Place<CharacterObjectBase>(WeakenedCurseTemplate, PositionCurse);

        curse.SetCaster(Caster);
        curse.Play();
    }
}
