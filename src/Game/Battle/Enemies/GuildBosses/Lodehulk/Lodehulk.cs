/*
 * Assembles a boss from the shared boss recipe and four skills, each built as a list of tasks.
 * Create hands the skills to EnemyFamilies.Boss, replaces the actor, animation, coins and children
 * in the returned recipe, and only then calls Build. The skill ids 0 to 3 follow the order in
 * which Create passes them.
 */
namespace Game.Battle;

/// <summary>The metal boss, a magnet on treads. He rivets with both hands, and pulls the scrap of the yard across the room.</summary>
internal static class Lodehulk
{
    private static readonly EnemyBody Body = new("Lodehulk", 2.8f, 3.6f) { Top = 4.6f };

    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Volleys(), Rain(), Rings(), Bolts()) with
    {
        Actor = new BossGuild { SoundData = EnemySounds.BossWithVoice("Lodehulk/Voice") },
        Animation = new BossAnimationHandler { AttackAnim = "" },
        Coins = BossGuild.CoinsPerFall,
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
    }).Build();

    private static BossGuildMultiTaskSkill Volleys() => new(0, "Volleys",
        new BG_MetalSkill2 { Meanwhile = [new PlaySoundTask("Lodehulk/Spark")] },
        new TimedWindUpTask("hands/start", new("[{0}]Volleys_Warning"), "Lodehulk/Ratchet"),
        new BG_MetalSkill1 { Meanwhile = [new ActorSetAnimationTask("hands") { IsLoop = true }] });

    private static BossGuildMultiTaskSkill Rain() => new(1, "Rain",
        new BG_MetalSkill3 { Meanwhile = [new TimedWindUpTask("pull/start", new("[{0}]Rain_Warning"), "Lodehulk/Charge")] });

    /// <summary>
    /// The wind-up is a step of its own here, whereas Rain and Bolts run theirs in the Meanwhile of
    /// the skill. The looping clip's name comes from BG_MetalSkill3, so changing it there changes
    /// this skill too.
    /// </summary>
    private static BossGuildMultiTaskSkill Rings() => new(2, "Rings",
        new TimedWindUpTask("pull/start", new("[{0}]Rings_Warning"), "Lodehulk/Charge"),
        new BG_MetalSkill4 { Meanwhile = [new ActorSetAnimationTask(BG_MetalSkill3.PullClip) { IsLoop = true }] });

    private static BossGuildMultiTaskSkill Bolts() => new(3, "Bolts",
        new BG_MetalSkill5 { Meanwhile = [new TimedWindUpTask("pull/start", new("[{0}]Bolts_Warning"), "Lodehulk/Charge")] },
        new FollowUpTask());
}
