using Game.Core;

namespace Game.Battle;

/// <summary>The ordinary enemies of Sporemire.</summary>
internal static class World4Enemies
{
    public const string GnatcapId = "Enemy4021";
    public const string PuffcapId = "Enemy4023";

    private const float FollowThrough = 0.6f;
    private const float LobAngle = 62;

    public static void Register(Templates templates)
    {
        Add(GnatcapId, Gnatcap);
        Add("Enemy4022", Drizzlecap);
        Add(PuffcapId, Puffcap);
        Add("Enemy4024", Morelmother);

        void Add(string id, Func<EnemyTemplate> describe) => templates.Add($"Enemy/{id}", () => describe().Build());
    }

    /// <summary>Marks the place where the target is, dives there and stings.</summary>
    private static EnemyTemplate Gnatcap() => EnemyFamilies.Flyer(
        new("Gnatcap", 1, 0.9f) { Top = 1.35f },
        new AttackWarning("needle/muzzle") { StrikeSound = "Mire/Dive", RingSize = 1 },
        new ActorLookAtTargetTask(),
        new DiveAtMarkTask(),
        new ActorRestTask(new("[{0}]Rest")));

    /// <summary>Lobs poison, which stays where it lands.</summary>
    private static EnemyTemplate Drizzlecap() => EnemyFamilies.Shooter(
        new("Drizzlecap", 1.1f, 1.3f) { Top = 1.8f },
        new AttackWarning("cup/muzzle") { StrikeSound = "Mire/Slop" },
        new ActorLookAtTargetTask(),
        new ActorShotPoisonTask
        {
            Bullet = new(World4Shots.Poison),
            PoisonPrefab = EnemyShots.Puddle,
            Pos = "cup/muzzle",
            LobAngle = LobAngle,
            GroundMask = Layers.Solid,
        });

    /// <summary>Runs up to the target, and leaves a puffball there when it dies.</summary>
    private static EnemyTemplate Puffcap() => EnemyFamilies.Runner(new("Puffcap", 1.1f, 1.25f) { Top = 1.7f }, new LeavePuffballAction());

    /// <summary>Replaces her Gnatcaps for as long as she lives. They die with her.</summary>
    private static EnemyTemplate Morelmother() => EnemyFamilies.Strong(
        new("Morelmother", 1.2f, 1.5f) { FigureScale = 0.8f, Top = 1.95f },
        new AttackWarning("cap/muzzle") { StrikeSound = "Mire/Hatch", RingSize = 2.4f, Glows = false },
        new ActorLookAtTargetTask(),
        new HatchBroodTask { EnemyId = GnatcapId, VfxSpawn = World4Shots.SporeCloud },
        new ActorWaitTask(FollowThrough));
}
