namespace Game.Battle;

/// <summary>The boss of stage 30. It hurls the boulder from its summit, drops on the hero, and later shakes off a hail of stones.</summary>
internal static class Mesadon
{
    private const string Grounding = "jump/grounding";

    private static readonly EnemyBody Body = new("Mesadon", 3, 2.5f) { Top = 4, FigureScale = 0.92f };

    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Boulder(), Drop(), Stones()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Mesadon/Voice") },
        Animation = new Boss10AnimationHandler(),
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts(Grounding, "arm.front", "leg.front")] }],
    }).Build();

    private static BossSkill Boulder() => new(0, "Boulder",
        new PlaySoundTask("Mesadon/Grind"),
        BossObjects.Lob("attack/combo_1", "boulder/muzzle", BossObjects.Bullet(World2Shots.Boulder, "Boulder_"), new("[{0}]Boulder_Radius")),
        new PlaySoundTask("Mesadon/Hurl"),
        new ActorWaitTask(0.6f));

    /// <summary>Its body does not hurt on the way, so that the marked shock is the only danger.</summary>
    private static BossSkill Drop()
    {
        GroundShockTask shock = new() { Animation = Grounding, Radius = new("[{0}]Drop_Radius"), Dmg = new("[{0}]Drop_Dmg") };

        return new(1, "Drop",
            new SetBodyContactTask(hurts: false),
            new ActorJumpInAirStopTask { JumpForce = 4, Meanwhile = [new PlaySoundTask("Mesadon/Heave")] },
            new HangAndDropTask { Radius = shock.Radius, BodyWidth = Body.Width, Meanwhile = [new PlaySoundTask("Boss/Leap")] },
            new ActorSetDynamicBodyTask(),
            shock,
            new SetBodyContactTask(hurts: true));
    }

    private static BossSkill Stones() => new(2, "Stones", new ShakeStonesTask
    {
        AnimationSkill = "shake",
        Bullet = BossObjects.Bullet(World2Shots.Stone, "Stones_"),
        Meanwhile = [new PlaySoundTask("Mesadon/Shake")],
    });
}
