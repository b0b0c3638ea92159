using System.Numerics;

namespace Game.Battle;

/// <summary>The boss of stage 20. She fans needles and throws her bloom, which comes back; whoever shoots her makes her bristle.</summary>
internal static class Saguarra
{
    private static readonly EnemyBody Body = new("Saguarra", 1.5f, 3.8f) { Top = 5.1f };

    public static SceneObject Create()
    {
        // Low enough that the bloom can be jumped over on both of its ways.
        SceneObject hand = new("Hand") { LocalPosition = new Vector2(1.2f, 0.9f) };
        EnemyTemplate boss = EnemyFamilies.Boss(Body, Needles(), Bloom(hand)) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Saguarra/Voice") },
            Behaviours = [new TriggerWeaponWhenGetHit { WeaponBase = Bristles(), CoolDown = new("[{0}]Bristle_Cooldown") }],
            Children = [hand, new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
        };

        return boss.Build();
    }

    private static BossSkill Needles() => new(0, "Needles",
        new RangeShotConeSide
        {
            TrackAnimation = 0,
            Pos = "heart",
            Bullet = BossObjects.Bullet(World2Shots.Needle, "Needles_"),
            BulletNumber = new("[{0}]Needles_Amount"),
            AngleBtwBulletCone = new("[{0}]Needles_Angle"),
            VFX_Name = "VFX_Enemy_Muzzle",
            Meanwhile = [new PlaySoundTask("Saguarra/Needles")],
        });

    private static BossSkill Bloom(SceneObject hand) => new(1, "Bloom",
        new PlaySoundTask("Saguarra/Pluck"),
        new Boss_3_3_Skill1Task { AnimationSkill = "bloom", TrackAnimation = 1, ShotPos = hand, Bullet = BossObjects.Bullet(World2Shots.Bloom, "Bloom_") },
        new PlaySoundTask("Saguarra/Bloom"));

    /// <summary>A half circle over her, from floor to floor.</summary>
    private static BristleShooter Bristles() => new()
    {
        FireRate = -1,
        EventTriggerShot = false,
        Warning = new("[{0}]Bristle_Warning"),
        DamageMultiplier = new("[{0}]Bristle_Dmg"),
        BulletVelocityConfig = new("[{0}]Bristle_Velocity"),
        ShootPatterns = [new Spread_ShootPattern { BulletCount = 8, Rotation = -98, SpreadAngle = 28 }],
        BulletRefs = [World2Shots.WeaponNeedle],
        FireStartSFX = "Saguarra/Bristle",
    };
}
