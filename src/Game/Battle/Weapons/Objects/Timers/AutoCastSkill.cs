namespace Game.Battle;

/// <summary>Casts skill 0 of its skill object whenever it is ready, for as long as the object plays.</summary>
public sealed class AutoCastSkill : Component, IUpdate
{
    private ISkillEngine? Skills => field ??= Find<ISkillEngine>();

    public void OnInit()
    {
    }

    public void OnUpdate()
    {
        if (Skills?.GetSkill(0) is { CanCast: true })
            Skills.CastSkill(0);
    }
}
