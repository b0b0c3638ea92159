using Game.Data;

namespace Game.Battle;

/// <summary>Announces an attack with a sound and a clip, which is stretched to the seconds of a row.</summary>
public sealed class TimedWindUpTask(string animation, ValueConfigSearch seconds, string sound) : SkillTask
{
    public override void Check(SkillCheck check) => check.Animation(animation);

    protected override async Task Act()
    {
        StepAnimation windUp = Play(animation);
        windUp.Entry.Speed = windUp.Entry.Duration / MathF.Max(seconds.For(Caster), TimeKeeper.Step);
        Caster.PlaySound(sound);
        await windUp.UntilOver();
    }
}
