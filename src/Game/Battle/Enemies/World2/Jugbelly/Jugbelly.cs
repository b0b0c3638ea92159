using System.Numerics;

namespace Game.Battle;

/// <summary>The boss of stage 10. He lobs pots onto marks, rolls along the floor, and later pours out Potlobs.</summary>
internal static class Jugbelly
{
    /// <summary>The box is the belly alone, which passes under the ledges.</summary>
    private static readonly EnemyBody Body = new("Jugbelly", 2.5f, 2.5f) { Top = 4.4f };

    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Pots(), Roll(), Pour()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Jugbelly/Voice") },

        // Smaller than the box, whose corners the round belly does not fill.
        Contact = new() { OffScale = new Vector2(-0.9f, -1.1f) },
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("roll/start", "torso")] }],
    }).Build();

    private static BossSkill Pots()
    {
        return new(0, "Pots", [new PlaySoundTask("Jugbelly/Rattle"), .. Pot("attack/combo_1"), .. Pot("attack/combo_2"), .. Pot("attack/combo_2"), new ActorWaitTask(0.3f)]);

        static BaseTask[] Pot(string animation) =>
        [
            BossObjects.Lob(animation, "pots/muzzle", BossObjects.Bullet(World2Shots.Pot, "Pots_"), new("[{0}]Pots_Radius")),
            new PlaySoundTask("Jugbelly/Lob"),
        ];
    }

    private static BossSkill Roll() => new(1, "Roll",
        new ActorSetAnimationTask("roll/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Jugbelly/Wobble")] },
        new RollTask(),
        new ActorSetAnimationTask("roll/end") { AnimationCompleteToCompleteTask = true });

    private static BossSkill Pour() => new(2, "Pour",
        new ActorSetAnimationTask("pour/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Jugbelly/Pour")] },
        new ActorSummonTask { EnemyId = "Enemy55", Amount = 2, EffectRef = "VFX_ImpactGround" },
        new ActorSetAnimationTask("pour/end") { AnimationCompleteToCompleteTask = true });
}
