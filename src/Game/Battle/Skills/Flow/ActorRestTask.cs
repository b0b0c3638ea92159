using Game.Data;

namespace Game.Battle;

/// <summary>Stops the caster and waits so many seconds of game time.</summary>
public sealed class ActorRestTask(ValueConfigSearch? timeRest = null) : SkillTask
{
    protected override async Task Act()
    {
        Mover.Stop();
        await Wait(timeRest?.For(Caster) ?? 1);
    }
}
