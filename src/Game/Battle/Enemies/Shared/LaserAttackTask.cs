using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>A warning line follows the target and locks. After a delay a beam fires along it, and the step ends with the beam.</summary>
public class LaserAttackTask : AnimatedAttackTask
{
    private const float LockedLength = 100;

    /// <summary>Loops after the attack animation, also when the step has ended.</summary>
    public string IdleSkill { get; init; } = "attack/combo_1";

    public string LaserPredictTemplate { get; init; } = BossObjects.Line;

    public string LaserTemplate { get; init; } = BossObjects.Beam;

    /// <summary>The scale of line and beam.</summary>
    public required ValueConfigSearch LaserSize { get; init; }

    /// <summary>The factor of the caster's damage.</summary>
    public required ValueConfigSearch LaserDmg { get; init; }

    /// <summary>Seconds for which the line follows the target.</summary>
    public required ValueConfigSearch LaserAimDuration { get; init; }

    /// <summary>Seconds from the lock to the beam.</summary>
    public required ValueConfigSearch LaserDelay { get; init; }

    public required ValueConfigSearch LaserDuration { get; init; }

    /// <summary>Seconds between two hits of the beam.</summary>
    public required ValueConfigSearch LaserAttackRate { get; init; }

    public ShotPoint Pos { get; init; }

    /// <summary>Called at the attack event, before the line appears.</summary>
    public Action? EventShoot { get; init; }

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Animation(IdleSkill);
        check.Template(LaserPredictTemplate);
        check.Template(LaserTemplate);
    }

    protected override Task Act() => MainActor == null ? Task.CompletedTask : base.Act();

    /// <summary>Only the first attack event counts, since the step holds one line and one beam.</summary>
    protected override async Task Attack()
    {
        StepAnimation charge = Play(AnimationSkill);
        Queue(IdleSkill, isLoop: true);
        if (!await charge.UntilEvent())
            return;

        SpawnVFXMuzzle(Pos.On(Caster));
        EventShoot?.Invoke();
        if (GetNearest() is not { } target)
            return;

        ReleaseLaser(await Aim(target.GetMidTransform().Ref()));
        using (Caster.LoopSound("Boss/Beam"))
            await Wait(LaserDuration.For(Caster));
    }

    /// <param name="angle">Degrees, counter-clockwise from the right.</param>
    protected virtual void ReleaseLaser(float angle)
    {
        LaserObject laser = SkillBullet.Place<LaserObject>(LaserTemplate, Pos.On(Caster));
        laser.SetCaster(Caster);
        laser.SetMaxHit(-1);
        laser.Object.LocalScale = new Vector2(LaserSize.For(Caster));
        laser.Get<InvokeHitByTrigger>().SetIntervalTime(LaserAttackRate.For(Caster));
        laser.Play(angle, SkillBullet.DamageOf(Caster, LaserDmg.For(Caster)), LaserDuration.For(Caster));
        ReturnAtStepEnd(laser);
    }

    /// <summary>Shows the line until the beam is due, and returns its angle. A target that vanishes locks the line where it is.</summary>
    private async Task<float> Aim(Ref<SceneObject> target)
    {
        Vector2 start = Pos.On(Caster);
        Ref<LineSimpleControl> line = ReturnAtStepEnd(SkillBullet.Place<LineSimpleControl>(LaserPredictTemplate, start));
        line.Value!.Object.LocalScale = new Vector2(LaserSize.For(Caster));
        line.Value.Object.SetActive(true);

        (float angle, Vector2 end) = (0, start);
        Follow();
        for (float left = LaserAimDuration.For(Caster); left > 0; left -= GameTime.Delta)
        {
            Follow();
            await NextStep();
        }

        line.Value?.SetPos(1, end + (end - start).Unit() * LockedLength);
        Caster.PlaySound("Boss/BeamLock");
        await Wait(LaserDelay.For(Caster));
        line.Value?.Object.SetActive(false);
        return angle;

        void Follow()
        {
            if (target.Value is not { IsActiveInScene: true } middle || line.Value is not { } shown)
                return;

            end = middle.Position;
            shown.Rotation = angle = GameUtility.GetAngle(Pos.On(Caster), end);
            shown.SetPos(1, end);
        }
    }
}
