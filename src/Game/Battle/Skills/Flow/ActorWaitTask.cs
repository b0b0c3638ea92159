using Game.Data;

namespace Game.Battle;

/// <summary>Waits for a configured number of seconds of game time.</summary>
public sealed class ActorWaitTask(ValueConfigSearch timeRest) : SkillTask
{
    protected override async Task Act() => await Wait(timeRest.For(Caster));
}
