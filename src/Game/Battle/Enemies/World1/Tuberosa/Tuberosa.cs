using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 20. It walks up to the hero and stomps, whirls leaves, and later brings out one Bulbling at a time.</summary>
internal static class Tuberosa
{
    /// <summary>The address of the <see cref="Boss20Skill2BourgeonObject"/>, for skills that throw it.</summary>
    public const string Bud = "BossObject/Bud";

    private const string Leaf = "BossObject/Leaf";
    private const string Quake = "BossObject/Stomp";
    private const string QuakeEffect = "VFX_Boss20_Stomp";
    private const string StompClip = "attack/combo_1";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Boss_20", Create);
        templates.Add("Enemy/MiniBoss_20", Bulbling);
        templates.Add(Leaf, () => EnemyShots.Shot(new Boss20Skill3Leaf(), new AutoMoveObjectDirect(), EnemyShots.Picture("boss-objects/leaf"), radius: 0.26f), isReused: true);
        templates.Add(Bud, JumpingBud, isReused: true);
        templates.Add(Quake, () => new SceneObject { Components = [new DamageExplode { LayerMask = Layers.HeroHitBox, VFX_Explode = QuakeEffect }] }, isReused: true);
        BattleEffects.Add(templates, QuakeEffect, BossEffects.Stomp);
    }

    private static SceneObject Create()
    {
        SceneObject fans = new("Fans") { LocalPosition = new Vector2(0, 1.6f) };
        EnemyTemplate boss = EnemyFamilies.Boss(new EnemyBody("Tuberosa", 1.9f, 3.3f) { Top = 4.6f }, Stomp(), Spin(fans), Summon()) with
        {
            Children = [fans, new SceneObject("Impacts") { Components = [new BossImpacts(StompClip, "leg.front", "leg.back")] }],
        };

        return boss.Build();
    }

    private static BossSkill Stomp() => new(0, "Stomp",
        new ApproachTargetTask { Distance = new("[{0}]Stomp_WalkDistance"), LongestWalk = new("[{0}]Stomp_WalkTime") },
        new Boss20Skill1Task { AnimationDapDat = StompClip, WindUp = 1.08f, DamageEffTemplate = Quake, Meanwhile = [new ActorSetLockMovementTask()] });

    /// <summary>The leaves sweep from just below the horizontal in front, over the top, to the back.</summary>
    private static BossSkill Spin(SceneObject fans) => new(1, "Spin",
        new ActorSetAnimationTask("spin/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Boss/DrawIn")] },
        new Boss20Skill3Task
        {
            Leaf = BossObjects.Bullet(Leaf, "Spin_"),
            PosSpawn = fans,
            Meanwhile = [new SweepPointTask(fans, -12, 192) { Speed = new("[{0}]Spin_SweepSpeed") }],
        },
        new ActorSetAnimationTask("spin/end") { AnimationCompleteToCompleteTask = true });

    private static BossSkill Summon()
    {
        Boss20Skill2Task summon = new() { DelayTime = 0.4f, Meanwhile = [new PlaySoundTask("Boss/DrawIn")] };

        return new(2, "Summon", summon) { Condition = () => !summon.HasLivingChild };
    }

    /// <summary>Hovers above its mother. Its ring has an odd number of balls, which leaves a gap where the hero stands.</summary>
    private static SceneObject Bulbling() => EnemyFamilies.Flyer(
        new("Bulbling", 1.2f, 1.5f) { Top = 2 },
        new AttackWarning("body") { RingSize = 3, Glows = false },
        new ActorLookAtTargetTask(),
        new MiniBoss20SkillTask { Bullet = BossObjects.Bullet(EnemyShots.Ball, "") }).Build();

    private static SceneObject JumpingBud() => EnemyShots.Shot(
        new Boss20Skill2BourgeonObject { DamageExplodeTemplate = EnemyShots.Explosion }, new NullMoveHandler(), EnemyShots.Picture("boss-objects/bud"), radius: 0.3f);
}
