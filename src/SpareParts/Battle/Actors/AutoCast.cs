namespace Game.Battle;

/// <summary>Casts a skill of its actor whenever it is ready.</summary>
/// <param name="skillId">The id of the skill.</param>
public sealed class AutoCast(int skillId) : Component
{
    private ISkillEngine? Engine => field ??= Object.FindAbove<ISkillEngine>();

    protected override void OnFixedUpdate(float step)
    {
        if (Engine is { IsBusy: false } engine && engine.GetSkill(skillId) is { CanCast: true })
            engine.CastSkill(skillId);
    }
}
