using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Elderknot: plays the strum animation and runs the actions that are bound to its events. It needs no target.</summary>
public sealed class Boss10GuitarStrumTask : SkillTask
{
    public const string VFX_GuitarStrum = "VFX_Boss@10_GuitarStrum";

    private const float RingRadius = 1;

    public string AnimationStrumGuitar { get; init; } = "strum";

    public string AnimationIdle { get; init; } = "idle";

    /// <summary>Balls in one ring.</summary>
    public ValueConfigSearch AmountBullet { get; init; } = new("[{0}]Strum_AmountBullet");

    /// <summary>The numbers of the balls. The ring makes them.</summary>
    public SkillBullet Bullet { get; init; } = BossObjects.Bullet("", "Strum_");

    /// <summary>All that match an event run, in this order.</summary>
    public required IReadOnlyList<EventActionSkeleton> EventActionCb { get; init; }

    /// <summary>The address of a template with a <see cref="Boss10Skill2CircleBalls"/>.</summary>
    public required string CircleBallTemplate { get; init; }

    public ShotPoint Pos { get; init; }

    public override void Check(SkillCheck check)
    {
        check.Animation(AnimationStrumGuitar);
        check.Animation(AnimationIdle);
        check.Template(CircleBallTemplate);
        check.Template(VFX_GuitarStrum);

        foreach (EventActionSkeleton binding in EventActionCb)
            check.Animation(AnimationStrumGuitar, binding.EventKey);
    }

    /// <summary>Releases one ring, whose first ball flies at the hero.</summary>
    public void SpawnBullet()
    {
        Vector2 centre = Pos.On(Caster);
        Boss10Skill2CircleBalls ring = SkillBullet.Place<Boss10Skill2CircleBalls>(CircleBallTemplate, centre);

        ShowEffect(VFX_GuitarStrum, centre);
        (ring.Centre, ring.Radius, ring.AngleStart) = (centre, RingRadius, GameUtility.GetAngle(centre, MainActor?.GetPosition() ?? centre));
        ring.SpawnItem(AmountBullet.IntFor(Caster), 1, OnSpawnBullet);
        ring.Play();
    }

    protected override async Task Act()
    {
        Mover.ClearBoostVelocity();
        await Play(AnimationStrumGuitar).OnAnyEvent(RunActions).UntilOver();
        Play(AnimationIdle, isLoop: true);
    }

    private void RunActions(string eventName)
    {
        foreach (EventActionSkeleton binding in EventActionCb.Where(binding => binding.EventKey == eventName))
            binding.Action?.Invoke(this);
    }

    private void OnSpawnBullet(Boss10Skill2BallObject ball)
    {
        Bullet.Arm(ball, Caster);
        ball.Play();
    }
}
