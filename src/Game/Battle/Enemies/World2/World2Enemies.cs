namespace Game.Battle;

/// <summary>The ordinary enemies of Amber Gulch. Most of what they send comes down, so the floor is the worst place to stand.</summary>
internal static class World2Enemies
{
    private const float FollowThrough = 0.6f;

    public static void Register(Templates templates)
    {
        Add("Enemy55", Potlob);
        Add("Enemy26", Prickle);
        Add("Enemy2023", Dustkite);
        Add("Enemy2024", Kilnback);

        void Add(string id, Func<EnemyTemplate> describe) => templates.Add($"Enemy/{id}", () => describe().Build());
    }

    /// <summary>Spits three pots straight up. They come down on marks, on and beside itself.</summary>
    private static EnemyTemplate Potlob() => EnemyFamilies.Shooter(
        new("Potlob", 1.2f, 1.2f) { Top = 1.7f, Muzzle = new(0, 1.4f) },
        new AttackWarning("body/muzzle") { StrikeSound = "Gulch/Pop" },
        new ActorAttackNearestTargetTask(),
        new ActorWaitTask(new("[{0}]Warning")),
        new ActorWaitTask(FollowThrough)) with
    {
        Weapon = new Enemy55_Thrower
        {
            FireRate = -1,
            Gravity = new("[Enemy55]BulletGravity"),
            BulletVelocityConfig = new("[{0}]BulletVelocity"),
            ShootPatterns = [new Spread_ShootPattern { BulletCount = 3, CenterOnMiddleBullet = true, SpreadAngleConfig = new("[{0}]SpreadAngle") }],
            BulletRefs = [World2Shots.WeaponPot],
        },
    };

    /// <summary>Sends one needle at the target and one beside it.</summary>
    private static EnemyTemplate Prickle() => EnemyFamilies.Shooter(
        new("Prickle", 1.1f, 1.3f) { Top = 1.7f, Muzzle = new(0.6f, 0.9f) },
        new AttackWarning("fork/muzzle") { StrikeSound = "Gulch/Needle" },
        new ActorLookAtTargetTask(),
        new Enemy26SkillTask { Bullet = new(World2Shots.Needle), VFX_Name = "VFX_Enemy_Muzzle" }) with
    {
        Behaviours = [new PointGunAtTarget()],
    };

    /// <summary>Sails over the target, stops, and lets its powder pot go.</summary>
    private static EnemyTemplate Dustkite() => EnemyFamilies.Flyer(
        new("Dustkite", 1.1f, 1.1f) { Top = 1.4f },
        new AttackWarning("bomb/muzzle") { StrikeSound = "Gulch/Drop" },
        new FlyOverTargetTask(),
        new ActorDropBombTask { Bomb = new(World2Shots.PowderPot), DropPos = "bomb/muzzle" });

    /// <summary>Stokes its fire and lobs a hot brick, which bursts into shards.</summary>
    private static EnemyTemplate Kilnback() => EnemyFamilies.Strong(
        new("Kilnback", 1.4f, 1.25f) { FigureScale = 0.85f, Top = 1.7f },
        new AttackWarning("chimney/muzzle") { StrikeSound = "Gulch/Kiln" },
        new ActorLookAtTargetTask(),
        BossObjects.Lob("attack/combo_1", "chimney/muzzle", new(World2Shots.Brick), new("[{0}]BlastRadius")),
        new ActorWaitTask(FollowThrough));
}
