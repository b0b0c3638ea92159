using Game.Core;

namespace Game.Battle;

/// <summary>The barrow's first boss. His lightning rods spray bolts to both sides, he digs up minions, and later he calls a storm.</summary>
internal static class Thundersexton
{
    private const string Bolt = "BossObject/ThunderBolt";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy8001", Create);
        templates.Add(ThunderStorm.Address, ThunderStorm.Create, isReused: true);
        World8Shots.Add(templates, Bolt, "bolt");
    }

    /// <summary>The box leaves out his hat, so that he can be jumped over.</summary>
    private static SceneObject Create() => (EnemyFamilies.Boss(new("Thundersexton", 2.3f, 2.5f) { Top = 4.3f }, Hands(), Minions(), Storm()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Thundersexton/Voice") },
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("dig", "arm.back/muzzle")] }],
    }).Build();

    private static BossSkill Hands() => new(0, "Hands",
        new ApproachTargetTask { Distance = new("[{0}]Hands_Distance"), LongestWalk = new("[{0}]Hands_Walk") },
        new ThunderHandAttackTask
        {
            TrackAnimation = 0,
            Bullet = BossObjects.Bullet(Bolt, "Hands_"),
            BulletNumber = new("[{0}]Hands_Amount"),
            BulletDelayBtwShot = new("[{0}]Hands_Interval"),
            LeftHand = "arm.front/muzzle",
            RightHand = "arm.back/muzzle",
            VFX_Name = "VFX_Enemy_Muzzle",
            Meanwhile = [new PlaySoundTask("Thundersexton/Hands")],
        });

    private static BossSkill Minions() =>
        new(1, "Minions", new SummonMiniEnemyTask { AnimationSkill = "dig", Meanwhile = [new PlaySoundTask("Thundersexton/Dig")] });

    private static BossSkill Storm() => new(2, "Storm", new SummonThunderStormTask
    {
        AnimationSkill = "storm",
        EventTracking = static () => Camera.Main.Shake(0.25f, 0.5f),
        Meanwhile = [new PlaySoundTask("Thundersexton/Storm")],
    });
}
