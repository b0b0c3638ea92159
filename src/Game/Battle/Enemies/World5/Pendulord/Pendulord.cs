using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>The boss of stage 10, a tall clock. He aims a beam, strikes twelve, and later calls a column of beams from the wall.</summary>
internal static class Pendulord
{
    private const string Dial = "head/muzzle";
    private const string Grounding = "jump/grounding";

    /// <summary>Where the boss stands to call the column, clear of the right ledge.</summary>
    private const float RightPost = 5.5f;

    private static readonly EnemyBody Body = new("Pendulord", 1.9f, 4.2f) { Top = 5.2f };

    /// <summary>At the right wall. The beams sweep the floor, the ledges and the air above them.</summary>
    private static readonly Vector2 LowestLens = new(10.6f - RightPost, 1.5f);

    public static SceneObject Create() => (EnemyFamilies.Boss(Body, Laser(), Chime(), Column()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Pendulord/Voice") },
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts(Grounding, "leg.front", "leg.back")] }],
    }).Build();

    private static BossSkill Laser() => new(0, "Laser",
        new LaserAttackTask
        {
            AnimationSkill = "laser/start",
            IdleSkill = "laser/loop",
            Pos = Dial,
            VFX_Name = "VFX_Enemy_Muzzle",
            LaserSize = new("[Enemy5001]Laser_Size"),
            LaserDmg = new("[Enemy5001]Laser_Dmg"),
            LaserAimDuration = new("[Enemy5001]Laser_AimDuration"),
            LaserDelay = new("[Enemy5001]Laser_Delay"),
            LaserDuration = new("[Enemy5001]Laser_Duration"),
            LaserAttackRate = new("[Enemy5001]Laser_AttackRate"),
            Meanwhile = [new ActorSetLockMovementTask(), new PlaySoundTask("Pendulord/Wind")],
        },
        new ActorClearTracksTask());

    /// <summary>Between them, the shots from the two posts reach the whole floor.</summary>
    private static BossSkill Chime() => new(1, "Chime",
    [
        .. HopTo(-4, 2.5f),
        new DialStrikeTask
        {
            Bullet = BossObjects.Bullet(World5Shots.Cog, "Chime_"),
            Pos = Dial,
            Meanwhile = [new PlaySoundTask("Pendulord/Alarm")],
        },
    ]);

    private static BossSkill Column() => new(2, "Column",
    [
        .. HopTo(RightPost),
        new SpawnLaserTask
        {
            LaserBeamRef = World5Shots.Lens,
            LowestEye = LowestLens,
            TotalLaser = 3,
            Offset = 3,
            LaserSize = new("[{0}]Column_Size"),
            DamageMultiplier = new("[{0}]Column_Dmg"),
            ReadyDuration = new("[{0}]Column_Warning"),
            Duration = new("[{0}]Column_Duration"),
            Meanwhile = [new ActorSetAnimationTask("column") { IsLoop = true }, new ActorSetLockMovementTask(), new PlaySoundTask("Boss/BeamCharge")],
        },
    ]);

    /// <summary>The boss is too tall to walk past the hero, so he hops. His body hurts again when he has landed on his mark.</summary>
    private static BaseTask[] HopTo(params float[] posts)
    {
        ActorJumpToTargetTask hop = new() { DurationJump = new("[{0}]Hop_Duration"), Height = 3.5f };
        return
        [
            new ActorSetAnimationTask("jump/start") { AnimationCompleteToCompleteTask = true },
            new MarkPostTask(hop, Body.Width / 2 + 0.4f, posts) { Meanwhile = [new PlaySoundTask("Springheel/Leap")] },
            new SetBodyContactTask(hurts: false),
            hop,
            new SetBodyContactTask(hurts: true),
            new ActorSetAnimationTask(Grounding) { AnimationCompleteToCompleteTask = true },
            new ActorLookAtTargetTask(),
        ];
    }
}
