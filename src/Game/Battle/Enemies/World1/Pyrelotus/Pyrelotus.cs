/*
 * Registers the boss together with the objects that its skills place in the scene. Create builds
 * the boss from three skills, and these find their objects through the same address constants that
 * Register uses. A changed address or a dropped registration therefore breaks the skill that names
 * it.
 */
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 30. It never moves: it throws fireballs, scatters lotus mines, and later adds a turning cross of beams.</summary>
internal static class Pyrelotus
{
    private const string Fireball = "BossObject/Fireball";
    private const string Lotus = "BossObject/Lotus";
    private const string Lines = "BossObject/LineCross";
    private const string Beams = "BossObject/BeamCross";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Boss_30", Create);
        templates.Add(Fireball, BurningBall, isReused: true);
        templates.Add(Lotus, LotusMine.Create, isReused: true);
        templates.Add(Lines, () => new SceneObject { Components = [new PyrelotusBeamWarning { ItemPrefabs = BossObjects.Line }, new AutoRotateObject()] }, isReused: true);
        templates.Add(Beams, BeamCross, isReused: true);
    }

    private static SceneObject Create()
    {
        EnemyTemplate boss = EnemyFamilies.Boss(new EnemyBody("Pyrelotus", 2.3f, 3.4f) { Top = 4.8f }, Fireballs(), Mines(), Cross()) with
        {
            Animation = new Boss30AnimationHandler(),
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts("attack/combo_1", "arm.front", "arm.back")] }],
        };

        return boss.Build();
    }

    /// <summary>From the fire on its head, so that they come down on the ground around the hero, and over a stump.</summary>
    private static BossSkill Fireballs() => new(0, "Fireball", new Boss30Skill1Task { Ball = BossObjects.Bullet(Fireball, "Fireball_"), BeltPos = "flame.top" });

    private static BossSkill Mines() => new(1, "Lotus", new Boss30Skill2Task { LotusTemplate = Lotus });

    /// <summary>
    /// Lines and beams both turn around the "heart" point, which the task reads once at the start
    /// of the step.
    /// </summary>
    private static BossSkill Cross() =>
        new(2, "Laser", new Boss30Skill3Task { LasersPredictTemplate = Lines, LasersObject = Beams, BeltPos = "heart", Meanwhile = [new ActorSetLockMovementTask()] });

    /// <summary>
    /// The 0.34 belongs to the shot itself. The explosion radius is set on each thrown ball by
    /// Boss30Skill1Task through IRadiusRequire, so a component here has to provide that.
    /// </summary>
    private static SceneObject BurningBall() => EnemyShots.Shot(
        new Boss30Skill1FireBall { DamageExplodePrefab = EnemyShots.Explosion }, new AutoMoveObjectDirect(), EnemyShots.Picture("boss-objects/fireball"), radius: 0.34f);

    /// <summary>
    /// Boss30Skill3Task sets the duration on the AutoDestroyObject and waits until the ring is
    /// gone, so the beams need that component. The warning lines do without it because the task
    /// hides them itself.
    /// </summary>
    private static SceneObject BeamCross() => new()
    {
        Components = [new PyrelotusBeams { ItemPrefabs = BossObjects.Beam }, new AutoRotateObject(), new AutoDestroyObject()],
    };
}
