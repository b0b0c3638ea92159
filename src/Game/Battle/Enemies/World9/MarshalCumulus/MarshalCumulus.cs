namespace Game.Battle;

/// <summary>The boss of stage 20, a cloud in a breastplate. He posts Hailhelms on the ledges, swoops at the hero, and later fires salvos of lightning.</summary>
internal static class MarshalCumulus
{
    private static readonly EnemyBody Body = new("MarshalCumulus", 2.4f, 2.4f) { Top = 3.9f, FigureScale = 0.85f };

    public static SceneObject Create()
    {
        SceneObject boss = (EnemyFamilies.Boss(Body, Muster(), Swoop(), Salvos()) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Cumulus/Voice") },
            Mover = new AirMoveHandler(),

            // Only his swoop hurts, so that he can be punished where he comes to rest.
            Contact = null,
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
        }).Build();

        boss.Get<Body>().GravityFactor = 0;
        return boss;
    }

    private static SoarToPerchTask ToPerch() => new(new("[{0}]Perch"));

    private static BossSkill Muster()
    {
        Boss9002SummonTask summon = new()
        {
            EnemyId = World9Enemies.HailhelmId,
            Pos = [new(-9, 3.1f), new(9, 3.1f)],
            NumberEnemy = new("[{0}]Muster_Amount"),
            MaxMiniEnemies = new("[{0}]Muster_Limit"),
            VfxSpawn = "VFX_Enemy_Blast",
        };

        return new(0, "Muster",
            ToPerch(),
            new WindUpTask("muster") { Meanwhile = [new PlaySoundTask("Cumulus/Muster")] },
            summon,
            new ActorWaitTask(WindUpTask.FollowThrough))
        {
            Condition = () => summon.HasFreePlace,
        };
    }

    private static BossSkill Swoop() => new(1, "Dash",
        ToPerch(),
        new WindUpTask("swoop/start") { Meanwhile = [new PlaySoundTask("Cumulus/Swoop")] },
        new ActorFlyTowardTargetTask
        {
            SpeedMultiplier = new("[{0}]Dash_SpeedBonus"),
            Threshold = new("[{0}]Dash_Threshold"),
            Meanwhile = [new DashStrikeTask { Reach = 1.4f }, new ActorSetAnimationTask("swoop/loop") { IsLoop = true }],
        });

    private static BossSkill Salvos() => new(2, "Salvos", ToPerch(), new RangeShotConeSide
    {
        Bullet = BossObjects.Bullet(World9Shots.Bolt, "Salvos_"),
        BulletNumber = new("[{0}]Salvos_Amount"),
        AngleBtwBulletCone = new("[{0}]Salvos_Angle"),
        Pos = "arm.back/muzzle",
        VFX_Name = World9Shots.MuzzleEffect,
        Meanwhile = [new PlaySoundTask("Cumulus/Salvos")],
    });
}
