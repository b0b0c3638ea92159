using Engine;

namespace Game.Battle;

/// <summary>The boss of stage 20, a boiler on wheels. He spouts rivets, steams across the room and back, and later does both at once.</summary>
internal static class BaronBoiler
{
    private const string Chimney = "hat/muzzle";

    /// <summary>Low enough to be jumped over; he ducks to this height when he runs.</summary>
    private static readonly EnemyBody Body = new("BaronBoiler", 2.3f, 2.2f) { Top = 4.8f };

    private static SkillBullet HeavyRivet => BossObjects.Bullet(World5Shots.HeavyRivet, "Heavy_");

    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Spout(), Run(), FullSteam()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Boiler/Voice") },
        Animation = new BossAnimationHandler { AttackAnim = "" },
        Weapon = Fountain(),
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
    }).Build();

    private static BossSkill Spout() => new(0, "Spout",
        new SpoutTask { Pos = Chimney, HeavyRivet = HeavyRivet, Meanwhile = [new PlaySoundTask("Boiler/Whistle")] });

    private static BossSkill Run() => new(1, "Run", Stoke("Boiler/Stoke"), Drive());

    /// <summary>The ledges are safe from his wheels, but not from his rivets.</summary>
    private static BossSkill FullSteam() => new(2, "FullSteam",
        Stoke("Boiler/Whistle"),
        Drive(new SpoutTask { AnimationSkill = "spout/running", TrackAnimation = 1, Pos = Chimney, HeavyRivet = HeavyRivet }));

    private static SteamRunTask Drive(params BaseTask[] meanwhile) => new() { Meanwhile = [new BoostDamageTask(new("[{0}]Run_Dmg")), .. meanwhile] };

    private static ActorSetAnimationTask Stoke(string sound) =>
        new("stoke") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask(sound)] };

    private static Enemy5002Skill2Shooter Fountain()
    {
        const int rivets = 4;
        const float between = 15;
        return new()
        {
            FireRate = -1,
            Gravity = new("[Enemy5002]Spout_Gravity"),
            BulletVelocityConfig = new("[{0}]Spout_BulletVelocity"),
            ShootPatterns = [new Spread_ShootPattern { BulletCount = rivets, SpreadAngle = between, Rotation = -between * (rivets - 1) / 2, Scatter = between / 2 }],
            BulletRefs = [World5Shots.FallingRivet],
            FireStartSFX = "Boiler/Spout",
            MuzzleEffectRef = "VFX_Enemy_Muzzle",
        };
    }
}
