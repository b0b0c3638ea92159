namespace Game.Battle;

/// <summary>The boss of stage 20. Rings of jewels circle his crown and break loose, his sceptre raises whirlwinds, and later he does both.</summary>
internal static class Whirlregent
{
    private static readonly EnemyBody Body = new("Whirlregent", 1.8f, 4.2f) { Top = 5.4f };

    public static void Register(Templates templates) => templates.Add("Enemy/Enemy11002", Create);

    private static SceneObject Create() => (EnemyFamilies.Boss(Body, Rings(), Whirlwinds(), Tempest()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Whirlregent/Voice") },
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("")] }],
    }).Build();

    /// <summary>Whirlregent stays well away from the hero, and thereby from the walls, at which his widest ring would break.</summary>
    private static BossSkill Rings() => new(0, "Rings",
        new ApproachTargetTask { Distance = new("[{0}]Drift_Distance"), LongestWalk = new("[{0}]Drift_Time") },
        LayRings("rings"));

    private static BossSkill Whirlwinds() => new(1, "Whirlwinds", [.. RaiseWhirlwinds("attack/combo_1"), new ActorWaitTask(WindUpTask.FollowThrough)]);

    private static BossSkill Tempest() => new(2, "Tempest", [.. RaiseWhirlwinds("tempest"), LayRings("tempest/rings")]);

    private static BaseTask[] RaiseWhirlwinds(string clip) =>
        [new WindUpTask(clip) { Meanwhile = [new PlaySoundTask("Whirlregent/Raise")] }, new Enemy11002Skill2Task()];

    private static Enemy11002Skill1Task LayRings(string clip) => new()
    {
        AnimationSkill = clip,
        CirclePrefab = World11Shots.JewelRing,
        Bullet = BossObjects.Bullet("", "Rings_"),
        Pos = "rings",
        VFX_Name = "VFX_Enemy_Muzzle",
        Meanwhile = [new PlaySoundTask("Whirlregent/Rings")],
    };
}
