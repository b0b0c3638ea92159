/*
 * Builds the floating boss registered as Enemy5003 by taking the common boss template, replacing
 * some of its parts and turning gravity off on the result. Two of his three skills fire the weapon
 * made by Planets, and the third hides him, moves him and fires a fan of comets without that
 * weapon. The skills hold no shot timing of their own, because the attack events of the named
 * animations release the shots.
 */
using Engine;

namespace Game.Battle;

/// <summary>The boss of stage 30, a floating globe. His planets circle him before they fly off, and he changes place to fan out comets.</summary>
internal static class Orrerix
{
    private const string Centre = "torso";

    private static readonly EnemyBody Body = new("Orrerix", 2.6f, 2.8f) { Top = 3.9f };

    public static SceneObject Create()
    {
        // Kept in a local because the States list below extends the family's own states, which a
        // plain replacement would lose.
        EnemyTemplate boss = EnemyFamilies.Boss(Body, Spiral(0, "Spiral", "attack/combo_1"), Blink(), Spiral(2, "Conjunction", "spiral/three"));
        SceneObject built = (boss with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Orrerix/Voice") },
            Mover = new AirMoveHandler(),
            Animation = new BossAnimationHandler { AttackAnim = "" },
            // He never flies in this state; it gives his teleport its area.
            States = [.. boss.States, new ActorRandomFlyInAreaItselfState { AreaItself = new("[{0}]FlyArea"), MinDistance = 0 }],
            Weapon = Planets(),
            // He can reappear on top of the hero.
            Contact = null,
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
        }).Build();

        // Gravity is set on the Body of the built object, so this has to follow Build.
        built.Get<Body>().GravityFactor = 0;
        return built;
    }

    /// <summary>
    /// Both planet skills come from here and share one weapon, so they differ only in id, name and
    /// animation. FireWeaponTask fires once per attack event and skips the event when there is no
    /// target.
    /// </summary>
    private static BossSkill Spiral(int id, string name, string animation) => new(id, name,
        new FireWeaponTask { AnimationSkill = animation, Pos = Centre, Meanwhile = [new PlaySoundTask("Orrerix/Wind")] });

    /// <summary>
    /// The order matters: he hides only when the vanish animation is complete, moves while hidden,
    /// and turns to the target after he reappears, since the new place can put the hero on his
    /// other side.
    /// </summary>
    private static BossSkill Blink() => new(1, "Blink",
        new ActorSetAnimationTask("vanish") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Orrerix/Vanish")] },
        new ActorHideTask(),
        new TeleportTask { DelayToTeleport = new("[{0}]Blink_Delay") },
        new ActorHideTask(hide: false),
        new ActorLookAtTargetTask(),
        new RangeShotConeSide
        {
            AnimationSkill = "fan",
            Bullet = BossObjects.Bullet(World5Shots.Comet, "Blink_"),
            BulletNumber = new("[{0}]Blink_Amount"),
            AngleBtwBulletCone = new("[{0}]Blink_Angle"),
            Pos = "heart",
            VFX_Name = "VFX_Enemy_Muzzle",
            Meanwhile = [new PlaySoundTask("Orrerix/Fan")],
        });

    private static Enemy5003_Skill1_Shooter Planets()
    {
        // Six planets stand 360 / 6 = 60 degrees apart and close the circle. The float literal
        // matters for other counts: with 7, whole-number division would give 51 and leave a wider
        // gap.
        const int planets = 6;
        return new()
        {
            FireRate = -1,
            EventTriggerShot = false,
            MinRotation = new("[Enemy5003]Spiral_MinRotation"),
            MaxRotation = new("[Enemy5003]Spiral_MaxRotation"),
            RotateSpeed = new("[Enemy5003]Spiral_RotateSpeed"),
            BulletVelocityConfig = new("[{0}]Spiral_BulletVelocity"),
            ShootPatterns = [new Spread_ShootPattern { BulletCount = planets, SpreadAngle = 360f / planets, BulletSizeConfig = new("[{0}]Spiral_BulletSize") }],
            BulletRefs = [World5Shots.Planet],
            FireStartSFX = "Orrerix/Spiral",
        };
    }
}
