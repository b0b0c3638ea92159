/*
 * Registers a boss, her stationary helpers, their bullets and the ring of gates, and wires them
 * together by template key. Create builds the boss around a hub object that the ring later
 * follows. The helpers are enemies of their own with their own attack, which also heals whoever
 * summoned them. The ring and its gates are only carriers: the boss's task turns and resizes them
 * and fires the bullets from the gates' positions.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>The reef's last boss. She raises polyps that heal her, fires a fan of coral, and later opens a ring of gates.</summary>
internal static class QueenCoralia
{
    /// <summary>
    /// Used bare as an enemy id, and with "Enemy/" in front as the template key; the summoning task
    /// adds that prefix itself.
    /// </summary>
    private const string Polyp = "Enemy6003Tower";
    private const string Twig = "BossObject/CoralTwig";
    private const string Spawn = "BossObject/PolypSpawn";
    private const string Gate = "BossObject/CoralGate";
    private const string GateRing = "BossObject/CoralGateRing";

    public static void Register(Templates templates)
    {
        templates.Add("Enemy/Enemy6003", Create);
        templates.Add($"Enemy/{Polyp}", CreatePolyp);
        World6Shots.AddStraight(templates, Twig, "twig");
        World6Shots.AddStraight(templates, Spawn, "spawn");
        templates.Add(Gate, () => new SceneObject { Components = [new CoralGate()], Children = [EnemyShots.Picture("world6-shots/gate")] }, isReused: true);
        templates.Add(GateRing, Ring, isReused: true);
    }

    private static SceneObject Create()
    {
        // The same object is a child of the boss and the point that the gates skill follows, so
        // the ring moves along with her.
        SceneObject hub = new("Hub") { LocalPosition = new Vector2(0, 2.9f) };
        EnemyBody body = new("QueenCoralia", 1.7f, 3.4f) { Top = 4.9f, Muzzle = new(0, 1.7f) };
        EnemyTemplate boss = EnemyFamilies.Boss(body, Polyps(), Fan(), Gates(hub)) with
        {
            Actor = new EnemyBoss { SoundData = EnemySounds.BossWithVoice("Coralia/Voice") },
            Children = [hub, new SceneObject("Impacts") { Components = [new BossImpacts("raise", "torso")] }],
        };

        return boss.Build();
    }

    private static BossSkill Polyps()
    {
        // Step and condition must share this instance, because it keeps the list of living towers
        // that HasTask counts. If three are wanted and one still lives, a cast adds at most two.
        Enemy6003SummonTask summon = new() { EnemyId = Polyp, AnimationSkill = "raise", Meanwhile = [new PlaySoundTask("Coralia/Raise")] };

        return new(0, "Polyps", summon) { Condition = summon.HasTask };
    }

    private static BossSkill Fan() => new(1, "Fan", new SkillTaskShotBulletAmount
    {
        Bullet = BossObjects.Bullet(Twig, "Fan_"),
        AmountBullet = new("[{0}]Fan_EachSide"),
        Angle = new("[{0}]Fan_Angle"),
        VFX_Name = "VFX_Enemy_Muzzle",
        Meanwhile = [new PlaySoundTask("Coralia/Fan")],
    });

    /// <summary>
    /// The opening clip must have the attack event, since the ring appears only then. Each volley
    /// first waits for the turn: 45 degrees at a speed of 90 or -90 take half a second.
    /// </summary>
    private static BossSkill Gates(SceneObject hub) => new(2, "Gates", new Enemy6003Skill3Task
    {
        AnimationSkillCharge = "gates/open",
        AnimationSkillAttack = "gates/fire",
        AnimationSkillIdle = "gates/hold",
        SpawnCircleObjectTemplate = GateRing,
        Bullet = BossObjects.Bullet(Twig, "Gates_"),
        Pos = hub,
        VFX_Name = "VFX_Enemy_Muzzle",
        VolleySound = "Coralia/Volley",
        Meanwhile = [new PlaySoundTask("Coralia/Gates")],
    });

    /// <summary>Its body is harmless: it may rise below the hero, who has to stand by it to make the gun pick it.</summary>
    private static SceneObject CreatePolyp()
    {
        // The angles lie 30 degrees to either side of 90 and the offsets mirror each other, so the
        // two bullets spread evenly. The array serves both as the attack's muzzles and as the
        // polyp's children, which keeps the muzzles attached to it.
        SceneObject[] muzzles = [Muzzle(-0.35f, 120), Muzzle(0.35f, 60)];
        Enemy6003AttackAndHealTask attack = new() { Bullet = BossObjects.Bullet(Spawn, ""), Pos = muzzles, PosMuzzle = "crown" };
        EnemyTemplate polyp = EnemyFamilies.Shooter(new("Polyp", 0.9f, 1.5f) { Top = 1.9f }, new AttackWarning("crown") { StrikeSound = "Coralia/Polyp" }, attack);

        return (polyp with { Contact = null, Children = muzzles, SightRange = 30, Coins = new(1, 1) }).Build();

        static SceneObject Muzzle(float x, float angle) => new("Muzzle") { LocalPosition = new Vector2(x, 1.6f), LocalRotation = angle };
    }

    /// <summary>
    /// The gates task fetches the follower from this object and drives its rotation, so the
    /// components belong together. The ring creates its gates from the key given here.
    /// </summary>
    private static SceneObject Ring() => new()
    {
        Components = [new ObjectSpawnCharacterObjectCircle { ItemPrefabs = Gate }, new AutoFollowObject(), new AutoRotateObject()],
    };

    /// <summary>
    /// Adds nothing to its base, which already gives the ring what it uses of a gate: position,
    /// direction and size.
    /// </summary>
    private sealed class CoralGate : CharacterObjectBase;
}
