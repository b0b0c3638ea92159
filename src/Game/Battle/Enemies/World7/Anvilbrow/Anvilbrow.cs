using Game.Core;

namespace Game.Battle;

/// <summary>The forge's first boss. He pounds the floor until the roof comes down, hurls a rock with its chips, and later knocks up Cinderworms.</summary>
internal static class Anvilbrow
{
    private const string Pounding = "pound/loop";

    public static SceneObject Create()
    {
        Feedback quake = new() { Steps = [new FxCustomHapticPreset(0.25f, 1.2f), new FxAudioPlayer("Anvilbrow/Rumble")] };
        EnemyTemplate boss = EnemyFamilies.Boss(new("Anvilbrow", 2.4f, 2.7f) { Top = 4.3f }, Rain(quake), Hurl(), Knock()) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Anvilbrow/Voice") },
            Children = [new SceneObject("Impacts") { Components = [new BossImpacts(Pounding, "hammer.front", "hammer.back"), quake] }],
        };

        return boss.Build();
    }

    private static BossSkill Rain(Feedback quake) => new(0, "Rain", new Enemy7001Skill1Task
    {
        Animation = "pound/start",
        AnimationLoop = Pounding,
        BigStone = new(World7Shots.FallingRock, "Rain_Rock"),
        SmallStone = new(World7Shots.FallingChip, "Rain_Chip"),
        FeedbackShakeCam = quake,
        Meanwhile = [new PlaySoundTask("Anvilbrow/Heave")],
    });

    private static BossSkill Hurl() => new(1, "Hurl",
        new ApproachTargetTask { Distance = new("[{0}]Hurl_Distance"), LongestWalk = new("[{0}]Hurl_LongestWalk") },
        new ActorLookAtTargetTask(),
        new Enemy7001Skill2Task
        {
            BigStone = BossObjects.Bullet(World7Shots.Rock, "Hurl_Rock"),
            SmallStone = BossObjects.Bullet(World7Shots.Chip, "Hurl_Chip"),
            Pos = "tee",
            VFX_Name = "VFX_Enemy_Muzzle",
            Meanwhile = [new PlaySoundTask("Anvilbrow/Hurl")],
        });

    private static BossSkill Knock()
    {
        Enemy7002Skill3SummonTask summon = new() { EnemyId = World7Enemies.CinderwormId };

        return new(2, "Knock",
            new WindUpTask("knock") { Meanwhile = [new MarkSummonPointTask(summon.Ground), new PlaySoundTask("Anvilbrow/Knock")] },
            summon,
            new PlaySoundTask("Forge/Rise"),
            new ActorWaitTask(WindUpTask.FollowThrough));
    }
}
