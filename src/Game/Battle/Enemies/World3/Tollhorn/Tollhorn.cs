using Game.Visuals;

namespace Game.Battle;

/// <summary>The boss of stage 20. It tolls a wheel of bells, butts across the room, and later tolls three wheels in a row.</summary>
internal static class Tollhorn
{
    private const string Wheel = "BossObject/BellWheel";
    private const string TollEffect = "VFX_Tollhorn_Toll";

    /// <summary>Farther than the room is wide, so that only the wall ends the run.</summary>
    private const float AcrossTheRoom = 30;

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy3002", Create);
        BossObjects.AddSheddingRing(templates, Wheel, "BossObject/Bell", "world3-shots/bell");
        BattleEffects.Add(templates, TollEffect, BossEffects.Strum, "Tollhorn/Toll");
    }

    private static SceneObject Create() => (EnemyFamilies.Boss(new("Tollhorn", 2.9f, 2.3f) { Top = 4.4f }, Toll(0, "Toll", "attack/combo_1"), Butt(), Toll(2, "Peal", "peal")) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Tollhorn/Voice") },
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("butt/end", "head")] }],
    }).Build();

    /// <summary>One wheel for each stroke of the clip.</summary>
    private static BossSkill Toll(int id, string name, string clip) => new(id, name, new Boss_3_2_SkillTask
    {
        AnimationSkill = clip,
        TrackAnimation = 0,
        CircleTemplate = Wheel,
        CircleAmountBullet = new($"[{{0}}]{name}_CircleAmount"),
        ShotPos = "heart",
        Bullet = BossObjects.Bullet("", $"{name}_"),
        VFX_Name = TollEffect,
        Meanwhile = [new PlaySoundTask("Tollhorn/Swing")],
    });

    /// <summary>Tollhorn stops far enough from the wall for his next wheel to clear it.</summary>
    private static BossSkill Butt() => new(1, "Butt",
        new ActorSetAnimationTask("butt/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Tollhorn/Snort")] },
        new EnemyRushSkillTask
        {
            RushVelocity = new("[{0}]Butt_RushVelocity"),
            FacesTarget = false,
            Overshoot = AcrossTheRoom,
            StopsAt = new WallProbe { OffsetLeft = new(-2.8f, 0), OffsetRight = new(2.8f, 0), DetectEdge = false },
            Meanwhile =
            [
                new ActorAddAnimationTask("butt") { Track = 1, IsLoop = true },
                new BoostDamageTask(new("[{0}]Butt_Dmg")),
                new PlaySoundTask("Tollhorn/Gallop"),
            ],
        },
        new ActorSetAnimationTask("butt/end") { Track = 1, AnimationCompleteToCompleteTask = true });
}
