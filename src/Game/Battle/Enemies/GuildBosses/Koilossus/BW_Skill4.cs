/*
 * Places a ring of bullets at a fixed room point and lets its radius swing between two limits
 * while it turns. Attack starts the looped animation and the ring, then completes at once, so the
 * skill must wait by itself if the boss is to keep still. ReleaseCircle spawns the bullets, with
 * OnCreate arming each, and hands Pulse to the ring, which drives the radius until the duration is
 * over.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>Koilossus: sets a ring of bullets turning around a point of the room. It widens and narrows alternately, and outlives the step.</summary>
public sealed class BW_Skill4 : RangeShotCircleBulletTask, INeedsRoom
{
    public const ESpawnPoint Centre = ESpawnPoint.P11;

    /// <summary>The ring gathers speed after each turn.</summary>
    private static readonly Curve Pace = Curve.Straight((0, 0.25f), (1, 1));

    private readonly ValueConfigSearch bulletDistanceCircleCf = new("[{0}]Bubbles_StartRadius");
    private readonly ValueConfigSearch bulletDurationCf = new("[{0}]Bubbles_Duration");
    private readonly ValueConfigSearch minRadiusCf = new("[{0}]Bubbles_MinRadius");
    private readonly ValueConfigSearch maxRadiusCf = new("[{0}]Bubbles_MaxRadius");
    private readonly ValueConfigSearch timeCf = new("[{0}]Bubbles_EaseTime");
    private readonly ValueConfigSearch dmgInterval = new("[{0}]Bubbles_DmgInterval");

    public BW_Skill4()
    {
        // The bullets have no speed of their own: the ring's rotation and radius move them.
        Bullet = BossObjects.Bullet("", "Bubbles_") with { BulletVelocity = 0 };
        CircleNumberBullet = new("[{0}]Bubbles_Count");
        CircleVelocity = new("[{0}]Bubbles_PulseSpeed");
        CircleRotationSpeed = new("[{0}]Bubbles_RotateSpeed");
    }

    public string? FindMissing(MapLayout map, SceneObject enemy) => INeedsRoom.MissingOf(map, [Centre]);

    protected override Task Attack()
    {
        Play(AnimationSkill, TrackAnimation, isLoop: true);
        ReleaseCircle();
        return Task.CompletedTask;
    }

    protected override void ReleaseCircle()
    {
        CirclePatternBulletSpawner ring = SkillBullet.Place<CirclePatternBulletSpawner>(CirclePrefab, RoomPoints.Find(Centre, Caster));
        ring.SetCaster(Caster);
        ring.SpawnItem(CircleNumberBullet.IntFor(Caster), 1, OnCreate);
        ring.Rotate.Speed = new Stat(CircleRotationSpeed.For(Caster));
        ring.Play();
        // The extra second lets Pulse finish first, so it can show the impacts and clear the
        // bullets before the ring is destroyed.
        ring.Get<AutoDestroyObject>().SetDuration(bulletDurationCf.For(Caster) + 1);
        ring.Run(Pulse(ring, Caster));
    }

    protected override void OnCreate(BulletSimpleDamageObject bullet)
    {
        Bullet.Arm(bullet, Caster);
        bullet.KeepHitting(dmgInterval.For(Caster));
        // Pulse starts from this same radius, so the bullets do not jump at its first step.
        bullet.Object.LocalPosition = bullet.Forward * bulletDistanceCircleCf.For(Caster);
    }

    private async Task Pulse(CirclePatternBulletSpawner ring, ActorBase caster)
    {
        (float radius, float least, float most) = (bulletDistanceCircleCf.For(caster), minRadiusCf.For(caster), maxRadiusCf.For(caster));
        (float speed, float ease) = (CircleVelocity.For(caster), timeCf.For(caster));
        (float direction, float sinceTurn) = (1, 0);
        for (float left = bulletDurationCf.For(caster); left > 0; left -= GameTime.Delta)
        {
            await ring.NextStep();
            sinceTurn += GameTime.Delta;
            // Just after a turn the ring moves at a quarter of its speed, halfway through the ease
            // time at 0.625 of it, and at the end of that time at full speed.
            radius += GameTime.Delta * speed * direction * Pace.At(sinceTurn / ease);
            ring.UpdateRadius(radius);
            // Only the limit ahead is tested. A radius that has overshot the upper limit therefore
            // turns once and does not flip back at the next step.
            if (direction > 0 ? radius >= most : radius <= least)
                (direction, sinceTurn) = (-direction, 0);
        }

        foreach (BulletSimpleDamageObject bubble in ring.Items)
            ShowEffect("VFX_BulletImpact", bubble.Position);
        ring.Clear();
    }
}
