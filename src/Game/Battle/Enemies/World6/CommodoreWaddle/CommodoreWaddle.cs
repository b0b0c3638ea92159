/*
 * Registers a boss, the small walker that he calls up and the penguin that he launches, and
 * assembles each on demand. Register only hands over factories; Create joins a body, three skills
 * and two child objects. The squadron skill merely starts a component on one of those children,
 * which then circles and releases penguins by its own updates after the step has ended. The tasks
 * find their helpers by template key, so keys and registrations must change together.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The reef's first boss. Penguins circle him and dart at the hero, he slides on his belly, and later his crew lines up beside him.</summary>
internal static class CommodoreWaddle
{
    private const string Diver = "BossObject/DivingPenguin";
    /// <summary>
    /// Has no "Enemy/" prefix, because the crew task adds it when it checks the template.
    /// </summary>
    private const string Deckhand = "Enemy6001Mini";

    /// <summary>The box leaves out his hat, so that he passes below the ledges and can be jumped over.</summary>
    private static readonly EnemyBody Body = new("CommodoreWaddle", 2.3f, 2.4f) { Top = 4.7f };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy6001", Create);
        templates.Add($"Enemy/{Deckhand}", () => EnemyFamilies.Walker(new("Deckhand", 0.85f, 1.1f) { Top = 1.35f }).Build());
        templates.Add(Diver, DivingPenguin, isReused: true);
    }

    private static SceneObject Create()
    {
        EllipseObject ellipse = new() { SizeX = 2.8f, SizeY = 2.3f };
        // One instance goes both into the skill and under the boss; with two, the skill would
        // start a component that belongs to no object.
        Enemy6001SummonSkill1 squadron = new() { EllipseObject = ellipse, Penguin = BossObjects.Bullet(Diver, "Squadron_") };
        EnemyTemplate boss = EnemyFamilies.Boss(Body, Squadron(squadron), Slide(), Crew()) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Waddle/Voice") },
            Children =
            [
                new SceneObject("Squadron") { LocalPosition = new Vector2(0, 2.9f), Components = [ellipse, squadron] },
                new SceneObject("Impacts") { Components = [new BossImpacts("crew", "leg.back")] },
            ],
        };

        return boss.Build();
    }

    private static BossSkill Squadron(Enemy6001SummonSkill1 squadron) =>
        new(0, "Squadron", new Enemy6001SummonSkill1Task(squadron) { Animation = "attack/combo_1", Meanwhile = [new PlaySoundTask("Waddle/Whistle")] });

    /// <summary>
    /// The damage boost and the looped clip hang on the rush step alone, so the start and end clips
    /// run without them.
    /// </summary>
    private static BossSkill Slide() => new(1, "Slide",
        new ActorSetAnimationTask("slide/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Waddle/Horn")] },
        new EnemyRushSkillTask
        {
            RushVelocity = new("[{0}]Slide_Velocity"),
            Overshoot = new("[{0}]Slide_Overshoot"),
            FacesTarget = false,
            Meanwhile = [new BoostDamageTask(new("[{0}]Slide_Dmg")), new ActorSetAnimationTask("slide/loop") { IsLoop = true }, new PlaySoundTask("Waddle/Slide")],
        },
        new ActorSetAnimationTask("slide/end") { AnimationCompleteToCompleteTask = true });

    /// <summary>
    /// With three wanted on each side but room for one on the left, up to five line up on the
    /// right, which still makes six.
    /// </summary>
    private static BossSkill Crew() =>
        new(2, "Crew", new Enemy6001SummonSkill2Task { Animation = "crew", EnemyMiniId = Deckhand, Meanwhile = [new PlaySoundTask("Waddle/Bell")] });

    private static SceneObject DivingPenguin()
    {
        // The bullet component switches this same figure between its idle and attack clips, so it
        // must be the one that the model shows.
        Figure figure = Figures.Create("DivingPenguin");
        figure.DrawLayer = DrawLayers.Shots;
        SceneObject model = new("Model") { Components = [figure] };

        return EnemyShots.Shot(new Enemy6001Skill1Object(figure), new AutoMoveObjectDirect(), model, radius: 0.3f);
    }
}
