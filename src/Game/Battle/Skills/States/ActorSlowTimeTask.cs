using Game.Data;

namespace Game.Battle;

/// <summary>Slows the whole battle for a while. The time is given back however the step ends.</summary>
public sealed class ActorSlowTimeTask : SkillTask
{
    /// <summary>The time scale while the step runs.</summary>
    public required ValueConfigSearch SlowRate { get; init; }

    /// <summary>Seconds, which the slow motion does not stretch.</summary>
    public required ValueConfigSearch TimeSlow { get; init; }

    /// <summary>From 0 to 1: how the scale changes, there and back.</summary>
    public Curve MoveCurve { get; init; } = Curve.Straight((0, 0), (0.15f, 1));

    public override TimeKind Time => TimeKind.Clock;

    protected override async Task Act()
    {
        SlowMotion.RampTo(SlowRate.For(Caster), MoveCurve);
        Messenger.Broadcast(EventKey.FreezeTime, true);
        try
        {
            await Wait(TimeSlow.For(Caster) + Caster.GetStatValue(StatKey.TimeSlowAdditional));
        }
        finally
        {
            SlowMotion.RampTo(1, MoveCurve);
            Messenger.Broadcast(EventKey.FreezeTime, false);
        }
    }
}
