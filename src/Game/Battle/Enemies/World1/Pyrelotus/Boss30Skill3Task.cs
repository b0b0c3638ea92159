using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Pyrelotus: turns a cross of warning lines while it charges, then a cross of beams from where the lines stopped. It needs no target.</summary>
public sealed class Boss30Skill3Task : SkillTask
{
    private const int Spokes = 4;

    /// <summary>The ring outlives its beams by this many seconds.</summary>
    private const float RingLingers = 0.2f;

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch DmgLaser { get; init; } = new("[{0}]Laser_Dmg");

    public ValueConfigSearch LaserDuration { get; init; } = new("[{0}]Laser_Duration");

    /// <summary>The scale of each line and beam.</summary>
    public ValueConfigSearch LaserSize { get; init; } = new("[{0}]Laser_Size");

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch RotateSpeed { get; init; } = new("[{0}]Laser_RotateSpeed");

    /// <summary>Seconds between the lines and the beams.</summary>
    public ValueConfigSearch DelayBeforeRealShot { get; init; } = new("[{0}]Laser_Delay");

    /// <summary>The address of a template with a <see cref="PyrelotusBeams"/>.</summary>
    public required string LasersObject { get; init; }

    /// <summary>The address of a template with a <see cref="PyrelotusBeamWarning"/>.</summary>
    public required string LasersPredictTemplate { get; init; }

    public ShotPoint BeltPos { get; init; }

    public string SkillStart { get; init; } = "laser/start";

    public string SkillLoop { get; init; } = "laser/loop";

    public string SkillEnd { get; init; } = "laser/end";

    public override void Check(SkillCheck check)
    {
        check.Animation(SkillStart, StepAnimation.ATTACK_TRACKING);
        check.Animation(SkillLoop);
        check.Animation(SkillEnd);
        check.Template(LasersObject);
        check.Template(LasersPredictTemplate);
        check.TurningSpeed(RotateSpeed);
    }

    protected override async Task Act()
    {
        Vector2 centre = BeltPos.On(Caster);
        Ref<SpokeRing<LineSimpleControl>> lines = Raise<LineSimpleControl>(LasersPredictTemplate, centre, 0, null);
        StepAnimation charge = Play(SkillStart);

        Queue(SkillLoop, isLoop: true);
        Caster.PlaySound("Boss/BeamCharge");

        if (!await charge.UntilEvent() || lines.Value is not { } warning)
            return;

        float rotateEnd = warning.Rotation;

        warning.Object.SetActive(false);
        await Wait(DelayBeforeRealShot.For(Caster));

        using (Caster.LoopSound("Boss/Beam"))
        {
            Ref<SpokeRing<LaserObject>> beams = Raise<LaserObject>(LasersObject, centre, rotateEnd, Fire);

            beams.Value?.Get<AutoDestroyObject>().SetDuration(LaserDuration.For(Caster) + RingLingers);
            await Until(() => beams.Value == null);
        }

        await Play(SkillEnd).UntilOver();
    }

    private Ref<SpokeRing<T>> Raise<T>(string template, Vector2 centre, float angle, Action<T>? setUp) where T : Component
    {
        SpokeRing<T> ring = SkillBullet.Place<SpokeRing<T>>(template, centre, angle);

        ring.SpawnItem(Spokes, LaserSize.For(Caster), setUp);
        ring.Rotate.Speed = new Stat(RotateSpeed.For(Caster));
        ring.Play();
        return ReturnAtStepEnd(ring);
    }

    private void Fire(LaserObject laser)
    {
        laser.SetCaster(Caster);
        laser.Play(laser.Rotation, SkillBullet.DamageOf(Caster, DmgLaser.For(Caster)), LaserDuration.For(Caster));
    }
}
