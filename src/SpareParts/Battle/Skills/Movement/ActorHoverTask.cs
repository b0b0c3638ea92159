namespace Game.Battle;

/// <summary>Holds the caster still in the air for so many seconds.</summary>
public sealed class ActorHoverTask(float hoverTime = 1) : SkillTask
{
    protected override async Task Act()
    {
        using (Caster.Locks.Body.Hold())
            await Wait(hoverTime);
    }
}
