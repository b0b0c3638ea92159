/*
 * Registers the boss of a stage with the ball, ring and effect of his strum, and assembles him
 * from a leap, a strum and a beam. The strum places a ring from the pool, and the ring makes balls
 * from the template named in its ItemPrefabs. Body, Describe and Strum are public so that another
 * enemy can share the figure and the strum, while Create adds what belongs to the full boss.
 */
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 10. It leaps at the hero, strums rings from its antlers, and later adds a beam from its heart.</summary>
internal static class Elderknot
{
    private const string Ball = "BossObject/StrumBall";
    private const string Ring = "BossObject/StrumRing";

    public static readonly EnemyBody Body = new("Elderknot", 2.2f, 3.3f) { Top = 4.4f };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Boss_10", Create);
        templates.Add(Ball, () => EnemyShots.Shot(new Boss10Skill2BallObject(), new AutoMoveObjectDirect(), EnemyShots.Picture("effects/shot.enemy")), isReused: true);
        templates.Add(Ring, () => new SceneObject { Components = [new Boss10Skill2CircleBalls { ItemPrefabs = Ball }] }, isReused: true);
        BattleEffects.Add(templates, Boss10GuitarStrumTask.VFX_GuitarStrum, BossEffects.Strum);
    }

    /// <summary>The body with its animations and the dust of its landings, for the boss and for its small copy.</summary>
    public static EnemyTemplate Describe(params BaseSkill[] skills) => EnemyFamilies.Boss(Body, skills) with
    {
        Animation = new Boss10AnimationHandler(),
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts(BossSkill.Grounding, "fist.front", "fist.back")] }],
    };

    /// <summary>
    /// Both actions are bound to the same event and run in list order, so each such event in the
    /// animation releases one ring and then plays its sound. An animation with two of these events
    /// gives two rings.
    /// </summary>
    public static BossSkill Strum() => new(1, "Strum", new Boss10GuitarStrumTask
    {
        CircleBallTemplate = Ring,
        Pos = "strings",
        EventActionCb = [new(StepAnimation.ATTACK_TRACKING, static strum => strum.SpawnBullet()), new(StepAnimation.ATTACK_TRACKING, static strum => strum.Caster.PlaySound("Elderknot/Ring"))],
        Meanwhile = [new PlaySoundTask("Elderknot/Strum")],
    });

    private static SceneObject Create()
    {
        Feedback rumble = new() { Steps = [new FxCustomHapticPreset(0.1f, 1.6f)] };
        EnemyTemplate boss = Describe(BossSkill.Leap(0, Body.Width, "Boss/Leap"), Strum(), Beam(rumble));
        // Child 0 is the Impacts object that Describe makes, so this relies on the order there.
        // The beam skill holds the same rumble and starts and stops it.
        boss.Children[0].Add(rumble);
        return boss.Build();
    }

    private static BossSkill Beam(Feedback rumble) =>
        new(2, "Laser", new ElderknotBeamTask { PosLaser = "heart", Feedback = rumble, Meanwhile = [new ActorSetLockMovementTask()] });
}
