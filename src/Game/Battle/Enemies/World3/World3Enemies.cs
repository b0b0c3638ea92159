/*
 * Registers four ordinary enemies, the shots they fire and one muzzle effect. Each enemy is an
 * EnemyTemplate made from a body and either a behaviour tree or the attack steps of a family, and
 * is built by the registered factory. The attack tasks name their shots by the same constants that
 * are registered here. Hopper is public because Snowstack makes its split balls from it.
 */
using Game.Visuals;

namespace Game.Battle;

/// <summary>The ordinary enemies of the third world.</summary>
internal static class World3Enemies
{
    private const string Icicle = "EnemyShot/Icicle";
    private const string Flake = "EnemyShot/Flake";
    private const string Snowflake = "EnemyShot/Snowflake";
    private const string IcicleEffect = "VFX_Icicler_Shoot";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy3021", () => Hopper(new("Snowpuff", 1.1f, 1.15f) { Top = 1.7f }).Build());
        templates.Add("Enemy/Enemy28", () => Icicler().Build());
        // Its steps run in order: the spin-up clip must finish before the rush starts. The rush
        // loops its clip on track 1, and the brake is set on that same track to replace it; on
        // another track the loop would go on.
        templates.Add("Enemy/Enemy3023", () => Sleetwheel().Build());
        templates.Add("Enemy/Enemy23", () => Chimeback().Build());

        templates.Add(Icicle, () => Shot("world3-shots/icicle", radius: 0.16f), isReused: true);
        templates.Add(Flake, () => Shot("world3-shots/flake", radius: 0.2f), isReused: true);
        templates.Add(Snowflake, SnowflakeOfTwelve, isReused: true);
        BattleEffects.Add(templates, IcicleEffect, () => BattleEffects.Impact(ElementShades.Frost, 0.7f));
    }

    /// <summary>Hurts only with its body, and moves only in hops.</summary>
    public static EnemyTemplate Hopper(EnemyBody body) => new(body, new BehaviourTree(new SetStateAction(typeof(ActorHopState))))
    {
        Actor = new EnemyNormal { SoundData = EnemySounds.Ordinary with { JumpSFXs = ["Frost/Hop"] } },
        Animation = new() { AppearAnim = "appear", JumpAnim = "hop", LandAnim = "land" },
        States = [new ActorHopState()],
    };

    private static EnemyTemplate Icicler() => EnemyFamilies.Shooter(
        new("Icicler", 1.15f, 1.3f) { Top = 1.7f, Muzzle = new(0.3f, 0.95f) },
        new AttackWarning("muzzle") { StrikeSound = "Frost/Icicles" },
        new ActorLookAtTargetTask(),
        new Enemy28SkillTask { Bullet = new(Icicle), VFX_Name = IcicleEffect }) with
    {
        Behaviours = [new PointGunAtTarget()],
    };

    /// <summary>Spins up on the spot, then races from wall to wall and has to rest.</summary>
    private static EnemyTemplate Sleetwheel() => EnemyFamilies.Charger(
        new("Sleetwheel", 1.3f, 1.3f) { Top = 1.55f },
        new AttackWarning() { StrikeSound = "Frost/Saw" },
        new ActorLookAtTargetTask(),
        new ActorSetAnimationTask("attack/combo_1_1") { AnimationCompleteToCompleteTask = true },
        new EnemyRushSkillTask { FacesTarget = false, Meanwhile = [new ActorAddAnimationTask("rush") { Track = 1, IsLoop = true }] },
        new ActorSetAnimationTask("brake") { Track = 1 },
        new ActorRestTask(new("[{0}]Rest")));

    /// <summary>
    /// The attack takes two templates: Flake is the bullet, and Snowflake is the pattern that gives
    /// the volley its shape.
    /// </summary>
    private static EnemyTemplate Chimeback() => EnemyFamilies.Strong(
        new("Chimeback", 1.45f, 1.45f) { FigureScale = 0.85f, Top = 1.7f },
        new AttackWarning("flake") { RingSize = 3, Glows = false, StrikeSound = "Frost/Chime" },
        new ActorLookAtTargetTask(),
        new Enemy23SkillTask { Bullet = new(Flake), PatternTemplate = Snowflake });

    private static SceneObject Shot(string sprite, float radius) =>
        EnemyShots.Straight(EnemyShots.Picture(sprite), radius);

    /// <summary>Six long arms and six short ones.</summary>
    private static SceneObject SnowflakeOfTwelve()
    {
        SceneObject star = EnemyShots.Star(12);
        // Every second child, from 0 to 10, is moved out to 2.4 times its distance. Scaling the
        // position keeps its direction, so a point at (0.5, 0) goes to (1.2, 0) while its
        // neighbours stay where they were.
        for (int i = 0; i < star.Children.Count; i += 2)
            star.Children[i].LocalPosition *= 2.4f;
        return star;
    }
}
