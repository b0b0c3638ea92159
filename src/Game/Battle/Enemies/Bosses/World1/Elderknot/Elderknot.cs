using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 10. It leaps at the hero, strums rings from its antlers, and later adds a beam from its heart.</summary>
internal static class Elderknot
{
    private const string Ball = "BossObject/StrumBall";
    private const string Ring = "BossObject/StrumRing";
    private const string Grounding = "jump/grounding";

    private static readonly EnemyBody Body = new("Elderknot", 2.2f, 3.3f) { Top = 4.4f };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Boss_10", Create);
        templates.Add(Ball, () => EnemyShots.Shot(new Boss10Skill2BallObject(), new AutoMoveObjectDirect(), EnemyShots.Picture("effects/shot.enemy")), isReused: true);
        templates.Add(Ring, () => new SceneObject { Components = [new Boss10Skill2CircleBalls { ItemTemplate = Ball }] }, isReused: true);
        BattleEffects.Add(templates, Boss10GuitarStrumTask.Effect, BossEffects.Strum);
    }

    private static SceneObject Create()
    {
        Feedback rumble = new() { Steps = [new FxCustomHapticPreset(0.1f, 1.6f)] };
        EnemyTemplate boss = EnemyFamilies.Boss(Body, Leap(), Strum(), Beam(rumble)) with
        {
            Animation = new Boss10AnimationHandler(),
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts(Grounding, "fist.front", "fist.back"), rumble] }],
        };

        return boss.Build();
    }

    /// <summary>Its body does not hurt on the way, so that the marked shock is the only danger.</summary>
    private static BossSkill Leap()
    {
        ActorJumpToTargetTask flight = new() { DurationJump = new("[{0}]Leap_Duration") };
        GroundShockTask shock = new() { Animation = Grounding, Radius = new("[{0}]Leap_Radius"), Dmg = new("[{0}]Leap_Dmg") };

        return new(0, "Leap",
            new ActorSetAnimationTask("jump/start") { AnimationCompleteToCompleteTask = true },
            new MarkLandingTask(flight, shock.Radius) { BodyWidth = Body.Width, Meanwhile = [new PlaySoundTask("Boss/Leap")] },
            new SetBodyContactTask(hurts: false),
            flight,
            shock,
            new SetBodyContactTask(hurts: true));
    }

    private static BossSkill Strum() => new(1, "Strum", new Boss10GuitarStrumTask
    {
        CircleBallTemplate = Ring,
        Pos = "strings",
        EventActions = [new(StepAnimation.AttackEvent, static strum => strum.SpawnBullet()), new(StepAnimation.AttackEvent, static strum => strum.Caster.PlaySound("Boss/Ring"))],
        Meanwhile = [new PlaySoundTask("Boss/Strum")],
    });

    private static BossSkill Beam(Feedback rumble) =>
        new(2, "Laser", new Boss10SkillLaserTask { PosLaser = "heart", Feedback = rumble, Meanwhile = [new ActorSetLockMovementTask()] });
}
