using Game.Data;

namespace Game.Battle;

/// <summary>Waits for a configured number of seconds of game time.</summary>
public sealed class ActorWaitTask(ValueConfigSearch waitTime) : SkillTask
{
    protected override async Task Act() => await Wait(waitTime.For(Caster));
}
