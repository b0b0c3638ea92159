namespace Game.Battle;

/// <summary>Duskwing: after a short pause, one bullet that homes in as strongly as its chase level says.</summary>
public sealed class Enemy22SkillTask : Enemy24SkillTask
{
    private const float PauseSeconds = 0.3f;

    protected override async Task Act()
    {
        await Wait(PauseSeconds);
        await base.Act();
    }

    protected override void OnAttack()
    {
        if (TryGetTarget(out _))
            base.OnAttack();
    }
}
