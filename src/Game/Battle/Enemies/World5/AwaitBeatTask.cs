using Engine;
using Game.Data;

namespace Game.Battle;

/// <summary>Waits until the caster's warning would end on the beat that all machines of a room share.</summary>
/// <param name="every">2 waits for every second beat.</param>
public sealed class AwaitBeatTask(int every = 1) : SkillTask
{
    private readonly ValueConfigSearch beat = new("[Vaults]Beat");
    private readonly ValueConfigSearch warning = new("[{0}]Warning");

    /// <summary>The beat is counted on the battle's clock, which slow motion does not slow.</summary>
    public override TimeKind Time => TimeKind.Clock;

    protected override async Task Act()
    {
        float period = beat.For(Caster) * every;
        await Wait(period - (Clock.Now + warning.For(Caster)).Within(period));
    }
}
