using Game.Data;

namespace Game.Battle;

/// <summary>Stormeye: a burst whose bullets rise straight up, then turn to the target and speed up. Its own two keys are not bound to the caster.</summary>
public sealed class Enemy9003Skill2Task : RangeShotTask
{
    private const float Upwards = 90;

    /// <summary>The share of <see cref="TimeBeforeDashToTarget"/> after which a bullet turns.</summary>
    private const float RiseShare = 0.9f;

    public required ValueConfigSearch TimeBeforeDashToTarget { get; init; }

    /// <summary>The factor of a bullet's speed after its turn.</summary>
    public required ValueConfigSearch SpeedPhase2Mul { get; init; }

    protected override BulletSimpleDamageObject ReleaseBullet(ShotPoint pos, float angle)
    {
        BulletSimpleDamageObject bullet = base.ReleaseBullet(pos, Upwards);
        HandToCaster(TurnLater(bullet.Ref()));
        return bullet;
    }

    private async Task TurnLater(Ref<BulletSimpleDamageObject> flight)
    {
        await Caster.SkillWork.Wait(RiseShare * TimeBeforeDashToTarget.FloatValue);
        if (flight.Value is not { } bullet)
            return;

        bullet.Movement.SetDirection((GetPosTarget() - bullet.Position).Unit());
        bullet.Movement.Speed?.AddModifier(new StatModifier(EStatMod.FlatMul, SpeedPhase2Mul.FloatValue));
    }
}
