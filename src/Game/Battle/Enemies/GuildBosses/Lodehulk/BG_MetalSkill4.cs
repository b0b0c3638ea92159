/*
 * Sends a number of turning bullet rings, one after another, at the target. Act looks up the
 * target again for each ring, and SpawnCircleBullet fixes the direction at that moment, so a ring
 * does not follow a target that moves later. OnCreateBullet arms each bullet and puts it on the
 * circle; the ring then carries them all.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Lodehulk: sends spinning rings of bullets, each straight at the place where the target is when it leaves.</summary>
public sealed class BG_MetalSkill4 : SkillTask
{
    private static readonly ShotPoint ShotPos = "heart";

    /// <summary>
    /// A speed of zero leaves the bullets to the ring's movement and rotation.
    /// </summary>
    private readonly SkillBullet bullet = BossObjects.Bullet("", "Rings_") with { BulletVelocity = 0 };
    private readonly ValueConfigSearch circleMoveSpeed = new("[{0}]Rings_MoveSpeed");
    private readonly ValueConfigSearch circleRotateSpeed = new("[{0}]Rings_RotateSpeed");
    private readonly ValueConfigSearch circleRadius = new("[{0}]Rings_Radius");
    private readonly ValueConfigSearch circleAmount = new("[{0}]Rings_Amount");
    private readonly ValueConfigSearch circleNumberShot = new("[{0}]Rings_Number");
    private readonly ValueConfigSearch circleDelayShot = new("[{0}]Rings_Delay");

    public override void Check(SkillCheck check)
    {
        check.Template(GuildBossShots.NutRing);
        check.TurningSpeed(circleRotateSpeed);
    }

    protected override async Task Act()
    {
        if (!TryGetTarget(out _))
            return;

        for (int i = 0; i < circleNumberShot.IntFor(Caster); i++)
        {
            // If the target is gone the ring is skipped, but its delay still passes, so later
            // rings keep their times.
            if (GetNearest() is { } target)
                SpawnCircleBullet(ShotPos.On(Caster), target.GetMidPos());
            await Wait(circleDelayShot.For(Caster));
        }
    }

    private void SpawnCircleBullet(Vector2 from, Vector2 to)
    {
        ShowEffect("VFX_Impact_Lightning", from);
        Caster.PlaySound("Lodehulk/Ring");
        CirclePatternBulletSpawner ring = SkillBullet.Place<CirclePatternBulletSpawner>(GuildBossShots.NutRing, from);
        ring.SetCaster(Caster);
        ring.SpawnItem(circleAmount.IntFor(Caster), 1, OnCreateBullet);
        ring.Rotate.Speed = new Stat(circleRotateSpeed.For(Caster));
        // Only the direction is taken from the distance to the target: a far target does not make
        // the ring faster.
        ring.Movement.Move(SkillBullet.SpeedOf(Caster, circleMoveSpeed.For(Caster)), (to - from).Unit());
        ring.Play();
    }

    private void OnCreateBullet(BulletSimpleDamageObject nut)
    {
        bullet.Arm(nut, Caster);
        // The position is local to the ring, so the circle moves and turns with it.
        nut.Object.LocalPosition = nut.Forward * circleRadius.For(Caster);
    }
}
