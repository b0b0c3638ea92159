using Game.Data;

namespace Game.Battle;

/// <summary>Ravelwrap: two beams start pointing up and swing down and back as mirror images. They end with the cast that made them.</summary>
public sealed class BT_MummySkill3 : AnimationRequireSkillTask
{
    private const float Up = 90;
    private const float SecondsAfterBeams = 0.2f;

    /// <summary>The share of the velocity over the seconds of the cast. The slow start shows where the beams are going.</summary>
    private static readonly Curve CurveMove = Curve.Straight((0, 0.3f), (0.6f, 1));

    public ShotPoint Pos { get; init; }

    /// <summary>Plays while the beams are out.</summary>
    public Feedback? Feedback { get; init; }

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch Dmg { get; init; } = new("[{0}]Beams_Dmg");

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch Velocity { get; init; } = new("[{0}]Beams_Velocity");

    public ValueConfigSearch DmgInterval { get; init; } = new("[{0}]Beams_DmgInterval");

    public ValueConfigSearch Duration { get; init; } = new("[{0}]Beams_Duration");

    /// <summary>Degrees after which a beam turns back.</summary>
    public ValueConfigSearch TotalAngle { get; init; } = new("[{0}]Beams_TotalAngle");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.TurningSpeed(Velocity);
    }

    protected override async Task Attack()
    {
        StartAnimation();
        Feedback?.Play();
        AtStepEnd(() => Feedback?.Stop());
        (Ref<LaserObject> left, Ref<LaserObject> right) = (Ignite(), Ignite());
        using (Caster.LoopSound("Boss/Beam"))
            await Swing(left, right);

        left.Value?.Object.SetActive(false);
        right.Value?.Object.SetActive(false);
        await Wait(SecondsAfterBeams);
    }

    private Ref<LaserObject> Ignite()
    {
        LaserObject laser = SkillBullet.Place<LaserObject>(BossObjects.Beam, Pos.On(Caster));
        laser.SetCaster(Caster);
        laser.SetMaxHit(-1);
        laser.SetSize(1);
        laser.Get<InvokeHitByTrigger>().SetIntervalTime(DmgInterval.For(Caster));
        laser.Play(Up, SkillBullet.DamageOf(Caster, Dmg.For(Caster)), Duration.For(Caster));
        return ReturnAtStepEnd(laser);
    }

    private async Task Swing(Ref<LaserObject> left, Ref<LaserObject> right)
    {
        float total = TotalAngle.For(Caster);
        float swept = 0;
        for (float time = 0; time <= Duration.For(Caster); time += GameTime.Delta)
        {
            swept += GameTime.Delta * CurveMove.At(time) * Velocity.For(Caster);
            float angle = total - MathF.Abs(swept % (2 * total) - total);
            left.Value?.Rotation = Up + angle;
            right.Value?.Rotation = Up - angle;
            await NextStep();
        }
    }
}
