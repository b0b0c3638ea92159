/*
 * Makes the enemy templates that step samples run on. Caster builds the common base, whose single
 * skill holds the given steps, and Walker, Flyer and Jumper hand it a body. Gunner starts from
 * Walker and replaces animation and weapon. As the variants use with expressions, whatever they
 * don't name stays as Caster set it.
 */
using Engine;
using Game.Battle;

namespace Viewer;

/// <summary>Borrowed figures that cast one list of steps as their skill 0.</summary>
public static class StepCasters
{
    public static EnemyTemplate Walker(params BaseTask[] steps) =>
        Caster(new EnemyBody("Logback", 1.1f, 1.25f) { Top = 1.55f, Muzzle = new(0.8f, 0.9f) }, steps);

    public static EnemyTemplate Flyer(params BaseTask[] steps) => Caster(new EnemyBody("Duskwing", 1.1f, 0.9f) { Top = 1.3f }, steps) with
    {
        Actor = new EnemyFlyNormal(),
        Mover = new AirMoveHandler(),
        States = [new ActorIdleState(), new ActorRandomFlyInAreaItselfState { AreaItself = new("", "10;4"), MinDistance = 2 }],
    };

    /// <summary>Has a pose for each phase of a jump.</summary>
    public static EnemyTemplate Jumper(params BaseTask[] steps) =>
        Caster(new EnemyBody("Elderknot", 2.2f, 3), steps) with { Mover = new BossMoveHandler(), Animation = new Boss10AnimationHandler() };

    /// <summary>A walker whose weapon fires a ball the moment it is triggered.</summary>
    public static EnemyTemplate Gunner(params BaseTask[] steps) => Walker(steps) with
    {
        Animation = new EnemyAnimationHandler { AttackAnim = "attack/combo_1_3" },
        Weapon = Gun(EnemyShots.WeaponBall),
    };

    /// <summary>
    /// Returns a new shooter on each call, so two templates don't share one. The given bullet
    /// becomes the only entry of BulletRefs.
    /// </summary>
    public static EnemyRangeShooter Gun(string bullet) => new()
    {
        FireRate = 5,
        BulletVelocity = 8,
        FollowTarget = false,
        EventTriggerShot = false,
        ShootPatterns = [new Spread_ShootPattern()],
        BulletRefs = [bullet],
    };

    /// <summary>
    /// The id passed to AutoCast has to match that of the skill, 0 in both places, since it is the
    /// only skill in the list.
    /// </summary>
    private static EnemyTemplate Caster(EnemyBody body, BaseTask[] steps) => new(body, new AutoCast(skillId: 0))
    {
        Skills = [new MultiTaskSkill(0) { CooldownSkillValue = 1, Steps = steps }],
        Actor = new EnemyNormal { SoundData = new CharacterSoundData { EngageSFXs = ["Enemy/Warning"] } },
        Contact = null,
        SightRange = 40,
    };
}
