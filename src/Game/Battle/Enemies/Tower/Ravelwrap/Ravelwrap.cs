/*
 * Registers the templates of a tower boss, his minion and his two kinds of shot, and assembles the
 * boss. Register stores factories, and Create is the one that builds a boss with three skills. The
 * scene objects that mark feet, chest and beam tips are made first, because the same instances go
 * both to the skills as places and to the boss as children. The cross skill names the knot
 * template, and the knot in turn names the scrap template for its split.
 */
using Game.Core;
using System.Numerics;

namespace Game.Battle;

/// <summary>The tower's mummy. He shakes out Wraplings, fires an X of shots that split, and later swings two bandages as beams.</summary>
internal static class Ravelwrap
{
    private const string Wrapling = "Wrapling";
    private const string Knot = "BossObject/LinenKnot";
    private const string Scrap = "BossObject/LinenScrap";

    /// <summary>The beams start so high that a ledge casts a shadow in which the hero can stand.</summary>
    private const float BeamHeight = 6.3f;

    public static void Register(Templates templates)
    {
        // Counts from 1 to FloorsPerBoss inclusive, so with 3 floors it adds Enemy/Mummy1,
        // Enemy/Mummy2 and Enemy/Mummy3, which share one factory.
        for (int floor = 1; floor <= TowerBossesFeature.FloorsPerBoss; floor++)
            templates.Add($"Enemy/Mummy{floor}", Create);
        templates.Add($"Enemy/{Wrapling}", static () => EnemyFamilies.Walker(new("Wrapling", 1, 1.1f) { Top = 1.4f }).Build());
        templates.Add(Knot, SplittingKnot, isReused: true);
        templates.Add(Scrap, static () => EnemyShots.Pointing(EnemyShots.Picture("tower-objects/scrap"), radius: 0.2f), isReused: true);
    }

    private static SceneObject Create()
    {
        SceneObject feet = new("Feet") { LocalPosition = new Vector2(1.9f, 0) };
        SceneObject chest = new("Chest") { LocalPosition = new Vector2(0, 2.3f) };
        Feedback rumble = new() { Steps = [new FxCustomHapticPreset(0.06f, 1.2f)] };
        // The rumble is a component here and also goes to Beams, so the skill plays and stops the
        // very instance that sits on the boss.
        SceneObject tips = new("Tips") { LocalPosition = new Vector2(0, BeamHeight), Components = [rumble] };
        EnemyTemplate boss = EnemyFamilies.Boss(new("Ravelwrap", 2.4f, 3.4f) { Top = 4.3f }, Wraplings(feet), Cross(chest), Beams(tips, rumble)) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Ravelwrap/Voice") },
            Children = [feet, chest, tips, new SceneObject("Impacts") { Components = [new BossImpacts("summon", "torso")] }],
        };
        return boss.Build();
    }

    private static BossSkill Wraplings(SceneObject place)
    {
        BT_MummySkill1 summon = new() { SummonedId = Wrapling, Animation = "summon", Pos = place };
        ActorSetAnimationTask shake = new("shake") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Ravelwrap/Shake")] };
        return new(0, "Wraplings", summon, shake) { Condition = summon.HasRoom };
    }

    private static BossSkill Cross(SceneObject chest) => new(1, "Cross", new BT_MummySkill2
    {
        Bullet = BossObjects.Bullet(Knot, "Cross_"),
        Pos = chest,
        TrackAnimation = 0,
        VFX_Name = "VFX_Enemy_Muzzle",
        Meanwhile = [new PlaySoundTask("Ravelwrap/Cross")],
    });

    /// <summary>
    /// The middle step holds the beams: it switches them off and waits a moment before it
    /// completes, so they are gone when the end animation starts.
    /// </summary>
    private static BossSkill Beams(SceneObject tips, Feedback rumble) => new(2, "Beams",
        new ActorSetAnimationTask("beams/start") { AnimationCompleteToCompleteTask = true, Meanwhile = [new PlaySoundTask("Ravelwrap/Unwind")] },
        new BT_MummySkill3 { AnimationSkill = "beams/loop", IsLoop = true, Pos = tips, Feedback = rumble },
        new ActorSetAnimationTask("beams/end") { AnimationCompleteToCompleteTask = true });

    /// <summary>
    /// Each knot gets its own spawner, whose bullets are scraps. Scraps carry no spawner, so the
    /// splitting ends after one generation.
    /// </summary>
    private static SceneObject SplittingKnot()
    {
        SceneObject knot = EnemyShots.Pointing(EnemyShots.Spinning("tower-objects/knot", 380), radius: 0.32f);
        knot.Add(new BT_MummyMiniBulletSpawn { Bullet = BossObjects.Bullet(Scrap, "Split_") });
        return knot;
    }
}
