using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 30, a crab under a crater. Its bombs fence the hero in with pillars of fire, and then it comes with its claw.</summary>
internal static class Magmathyst
{
    private const string Bomb = "BossObject/MagmaBomb";
    private const string Pillar = "BossObject/FirePillar";
    private const string Eruption = "VFX_Prism_Eruption";
    private const string ClawClip = "attack/combo_1";
    private const float ClawSeconds = 0.95f;
    private const float ClawStart = 0.6f;
    private const float ClawReach = 3;

    /// <summary>The box leaves out the crater, so that it passes below the ledges and can be jumped over.</summary>
    private static readonly EnemyBody Body = new("Magmathyst", 3, 2.4f) { Top = 4.4f };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy10003", Create);
        templates.Add(Bomb, FireBomb, isReused: true);
        templates.Add(Pillar, FirePillar, isReused: true);
        BattleEffects.Add(templates, Eruption, () => BattleEffects.Impact(ElementShades.Enemy, 1.6f), "Magmathyst/Bomb");
    }

    private static SceneObject Create()
    {
        SceneObject claw = new("Claw") { LocalPosition = new Vector2(ClawStart, 0.5f) };

        return (EnemyFamilies.Boss(Body, Bombs(0, "Bombs", "erupt"), Claw(claw), Bombs(2, "Barrage", "erupt/long")) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Magmathyst/Voice") },
            Children = [claw, new SceneObject("Impacts") { Components = [new BossImpacts(ClawClip, "claw.tip")] }],
        }).Build();
    }

    private static BossSkill Bombs(int id, string name, string clip) => new(id, name, new Enemy10003Skill2Task
    {
        AnimationSkill = clip,
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(Bomb, "Bombs_"),
        BulletNumber = new($"[{{0}}]{name}_Amount"),
        BulletDelayBtwShot = new("[{0}]Bombs_Interval"),
        Pos = "crater/muzzle",
        VFX_Name = Eruption,
        Meanwhile = [new PlaySoundTask("Magmathyst/Rumble")],
    });

    /// <summary>
    /// Its body does not hurt on the way, so that a hero between two pillars has only the marked blow to avoid.
    /// It draws back afterwards, because a bomb from close by would leave no time to move.
    /// </summary>
    private static BossSkill Claw(SceneObject claw) => new(1, "Claw",
        new SetBodyContactTask(hurts: false),
        new ApproachTargetTask { Distance = new("[{0}]Claw_Distance"), LongestWalk = new("[{0}]Claw_WalkTime"), Meanwhile = [new PlaySoundTask("Magmathyst/Scuttle")] },
        new ActorLookAtTargetTask(),
        new MarkGroundTask(ClawReach / 2, ClawSeconds) { Ahead = ClawStart + ClawReach / 2 },
        new ActorMeleeSkillTask
        {
            Animation = ClawClip,
            PosAttack = claw,
            HitRange = ClawReach,
            AttackDmg = new("[{0}]Claw_Dmg"),
            Meanwhile = [new PlaySoundTask("Magmathyst/Claw")],
        },
        new MoveToPostTask(new("[{0}]Claw_Post")) { IsOppositeTarget = true },
        new SetBodyContactTask(hurts: true));

    private static SceneObject FireBomb()
    {
        SceneObject bomb = EnemyShots.Shot(new BulletSimpleDamageObject(), new BulletMovePhysicsHandler(), World10Shots.Picture("bomb"), radius: 0.25f);

        bomb.Add(new Body());
        bomb.Add(new RotateFollowRigidbody());
        bomb.Add(new LandsOnPlatforms { PassesAboveTarget = true });
        bomb.Add(new HitActionSpawnFirePillar { FirePillar = Pillar });
        return bomb;
    }

    private static SceneObject FirePillar() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new BulletSimpleDamageObject(),
            new BoxCollider(0.6f, 1) { Offset = new Vector2(0, 0.5f), IsTrigger = true },
            new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true },
            new AutoDestroyObject(),
            new FirePillarGraphic { DrawLayer = DrawLayers.Shots, Order = -3 },
        ],
    };
}
