using Game.Core;

namespace Game.Battle;

/// <summary>The barrow's last boss, a hovering lantern. It sets the floor on fire, sends flames after the hero, and later aims a beam at the ledges.</summary>
internal static class Wickwraith
{
    private const string Flame = "BossObject/WraithFlame";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy8003", Create);
        templates.Add(FireRay.Address, FireRay.Create, isReused: true);
        templates.Add(FloorGlow.Address, FloorGlow.Create, isReused: true);
        World8Shots.Add(templates, Flame, "flame");
    }

    private static SceneObject Create()
    {
        SceneObject built = (EnemyFamilies.Boss(new("Wickwraith", 2, 2.9f) { FigureScale = 0.92f, Top = 3.7f }, Fire(), Flames(), Pyre()) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Wickwraith/Voice") },
            Mover = new AirMoveHandler(),
            Behaviours = [new FloatMovementBehaviour()],

            // The way from one ledge to the other leads through its shroud.
            Contact = null,
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
        }).Build();

        built.Get<Body>().GravityFactor = 0;
        return built;
    }

    private static BossSkill Fire() => new(0, "Fire", SetFloorOnFire());

    private static BossSkill Flames() => new(1, "Flames", new RangeShotTask
    {
        TrackAnimation = 0,
        Bullet = BossObjects.Bullet(Flame, "Flames_"),
        BulletNumber = new("[{0}]Flames_Amount"),
        BulletDelayBtwShot = new("[{0}]Flames_Interval"),
        Pos = "arm.back/muzzle",
        VFX_Name = "VFX_Enemy_Muzzle",
        Meanwhile = [new PlaySoundTask("Wickwraith/Flames")],
    });

    private static BossSkill Pyre() => new(2, "Pyre", SetFloorOnFire(), World8Shots.Beam("Pyre_", "heart", "beam/start", "beam/loop"));

    private static SummonFireRayTask SetFloorOnFire() => new() { AnimationSkill = "pour", Meanwhile = [new PlaySoundTask("Wickwraith/Fire")] };
}
