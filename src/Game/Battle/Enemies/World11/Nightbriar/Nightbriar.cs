using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// The last boss, a black rose grown through the throne. She never moves: her roots reach the whole room, her seed takes
/// the floor away, and later her flower marks the hero for another thorn.
/// </summary>
internal static class Nightbriar
{
    public const string PetalsEffect = "VFX_Nightbriar_Petals";

    private const string Seed = "BossObject/BriarSeed";

    private static readonly EnemyBody Body = new("Nightbriar", 2.8f, 4.8f) { Top = 6.2f, FigureScale = 0.92f };

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy11003", Create);
        templates.Add(Enemy11003_Flower.Address, Enemy11003_Flower.Create);
        Add(Enemy11003_Thorn.Address, Enemy11003_Thorn.Create);
        Add(Enemy11003_Flower.Shot, () => EnemyShots.OfWeapon("world11-shots/petal"));
        Add(Seed, () => EnemyShots.Straight(EnemyShots.Picture("world11-shots/seed")));
        BattleEffects.Add(templates, PetalsEffect, Petals);

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    /// <summary>The throne stands in the middle of the room, so touching it does not hurt: the hero needs the whole floor.</summary>
    private static SceneObject Create() => (EnemyFamilies.Boss(Body, Thorns(), SpitSeed(), Flower()) with
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Nightbriar/Voice") with { DieSFXs = ["Nightbriar/Fall"] }, SecondsBeforeBanner = 2.8f },
        Contact = null,
        Behaviours = [new FreeRoomOnDead()],
        Children = [new SceneObject("Impacts") { Components = [new BossImpacts("thorns/start", "claw.front", "claw.back")] }],
    }).Build();

    private static BossSkill Thorns() => new(0, "Thorns",
        new WindUpTask("thorns/start") { Meanwhile = [new PlaySoundTask("Nightbriar/Creak")] },
        new Enemy11003_Skill1 { Meanwhile = [new ActorSetAnimationTask("thorns/loop") { IsLoop = true }] });

    private static BossSkill SpitSeed() => new(1, "Seed", new Enemy11003_Skill2_Task
    {
        Bullet = BossObjects.Bullet(Seed, "Seed_"),
        PoisonPrefab = EnemyShots.Puddle,
        Pos = "head/muzzle",
        VFX_Name = PetalsEffect,
        Meanwhile = [new PlaySoundTask("Nightbriar/Seed")],
    });

    private static BossSkill Flower() => new(2, "Flower",
        new WindUpTask("bloom") { Meanwhile = [new PlaySoundTask("Nightbriar/Bloom")] },
        new Enemy11003_Skill3_Task(),
        new ActorWaitTask(WindUpTask.FollowThrough));

    private static Particles Petals() => BattleEffects.Show(ElementShades.Berry, false,
        EffectLayers.Pieces(["world11-shots/fallen"], 7, (2, 6), size: 0.8f, fan: 200));
}
