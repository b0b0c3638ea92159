using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Sunscarab: a stream whose aim sweeps to and fro about the target. Each cast continues from the angle at which the last one stopped.</summary>
public sealed class BT_PharaohSkill3 : RangeShotTask
{
    private float currentAngle;
    private bool isUpper = true;

    public required string ShotSound { get; init; }

    /// <summary>Degrees to either side of the target.</summary>
    public ValueConfigSearch AngleMaxCone { get; init; } = new("[{0}]Stream_Cone");

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch RotateSpeed { get; init; } = new("[{0}]Stream_RotateSpeed");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.TurningSpeed(RotateSpeed);
    }

    protected override Task Act()
    {
        Run(Sweep());
        return base.Act();
    }

    /// <summary>Unlike other bursts, the stream stops with its step: without the sweep it would be a line that follows the target.</summary>
    protected override async Task AttackAtOnce()
    {
        for (int i = 0; i < BulletCount && BurstTarget is { } target; i++)
        {
            ReleaseBullet(Pos, GameUtility.GetAngle(Pos.On(Caster), target.GetMidPos()) + currentAngle);
            Caster.PlaySound(ShotSound);
            await Wait(BulletDelayBtwShot.For(Caster));
        }
    }

    private async Task Sweep()
    {
        while (true)
        {
            await NextStep();
            currentAngle += (isUpper ? 1 : -1) * GameTime.Delta * RotateSpeed.For(Caster);
            if (MathF.Abs(currentAngle) >= AngleMaxCone.For(Caster))
                isUpper = currentAngle < 0;
        }
    }
}
