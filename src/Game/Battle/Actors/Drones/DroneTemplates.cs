/*
 * Assembles each drone from components and registers the factories under the names that AddressOf
 * makes. A factory passes its weapons, automatic fire steps and button skill to Build, which adds
 * the body, movement, target search, input and sound that all drones share. The fire steps become
 * a DroneMultitaskSkill, which Drone casts by itself while it has a target; the other skill sits
 * in the slot Drone.ButtonSkill and is cast by DroneInputListener. Fire tasks choose their weapon
 * by index, so the order of the weapons array matters.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The five drones, such as "Drone/HealDrone": for each its weapons, how it fires, and the steps of its skill.</summary>
public static class DroneTemplates
{
    /// <summary>The skills decide when a drone fires, so its weapons have no rate of their own.</summary>
    private const float OnDemand = -1;

    /// <summary>
    /// The name of the enum member is part of the address, and Build also uses it for the figure,
    /// the icon and the skill sound. Renaming a member therefore changes all four.
    /// </summary>
    public static string AddressOf(EDrone type) => $"Drone/{type}Drone";

    public static void Register(Templates templates)
    {
        templates.Add(AddressOf(EDrone.Bazooka), Bazooka);
        templates.Add(AddressOf(EDrone.Gatling), Gatling);
        templates.Add(AddressOf(EDrone.Time), Time);
        templates.Add(AddressOf(EDrone.Heal), Heal);
        templates.Add(AddressOf(EDrone.Speed), Speed);
    }

    /// <summary>
    /// The automatic fire leaves WeaponIndex at 0 and lobs the small shell; the skill takes index
    /// 1, the big one. The skill tries again in each step until Trigger succeeds, whereas the
    /// automatic fire completes even when no shot has left.
    /// </summary>
    private static SceneObject Bazooka() => Build(
        EDrone.Bazooka,
        weapons: [Mortar(DroneShots.Shell, new("[{0}]Shot_DmgMul")), Mortar(DroneShots.BigShell, new("[{0}]Skill_DmgMul"))],
        fire: [new DroneNormalAttackTask()],
        skill: Skill(new DroneNormalAttackTask { WeaponIndex = 1, WaitsForTarget = true }));

    /// <summary>
    /// The wait sets how long the skill lasts, and the repeated attack runs only alongside it. Both
    /// use the single weapon, so the skill adds shots and not another kind of bullet.
    /// </summary>
    private static SceneObject Gatling() => Build(
        EDrone.Gatling,
        weapons: [PelletGun(DroneShots.Pellet, scatter: 4)],
        fire: [new DroneNormalAttackTask()],
        skill: Skill(new ActorWaitTask(new("[{0}]Skill_Duration")) { Meanwhile = [new ActorTriggerAttackRepeatTask { FireRate = new("[{0}]Skill_FireRate") }] }));

    /// <summary>
    /// The fire steps run in order: the trigger is repeated for as long as the wait lasts, and then
    /// the stop task ends the attack.
    /// </summary>
    private static SceneObject Time() => Build(
        EDrone.Time,
        weapons:
        [
            new LaserGun
            {
                // The laser has a rate of its own, unlike the other drones' weapons, which use
                // OnDemand.
                FireRate = 10,
                Range = 10,
                LaserBeamRef = DroneShots.Beam,
                ChargeTime = new("[{0}]Beam_ChargeTime"),
                DamageMultiplier = new("[{0}]Shot_DmgMul"),
                FireSFXs = ["Drone/BeamCharge"],
                MuzzleEffect = "",
                BulletRef = "",
            },
        ],
        fire:
        [
            new ActorWaitTask(new("[{0}]Beam_Duration")) { Meanwhile = [new ActorTriggerAttackRepeatTask { FireRate = 100 }] },
            new ActorStopAttackTask(),
        ],
        skill: Skill(new ActorSlowTimeTask { SlowRate = new("[{0}]Skill_TimeScale"), TimeSlow = new("[{0}]Skill_Duration") }));

    /// <summary>
    /// The skill is written out here because Skill sets no MaxCastTime. HealDroneGUI goes in as an
    /// extra behaviour and shows the casts that are left.
    /// </summary>
    private static SceneObject Heal() => Build(
        EDrone.Heal,
        weapons: [PelletGun(DroneShots.HealPellet, scatter: 0)],
        fire: [new DroneNormalAttackTask()],
        skill: new MultiTaskSkill(Drone.ButtonSkill)
        {
            CooldownSkillValue = new("[{0}]Skill_Cooldown"),
            MaxCastTime = new("[{0}]Skill_MaxCasts"),
            Steps = [new ActorHealAllyTask { TargetType = ECharacterType.Player, HealRate = new("[{0}]Skill_HealRate"), HealTime = new("[{0}]Skill_Duration") }],
        },
        new HealDroneGUI());

    private static SceneObject Speed() => Build(
        EDrone.Speed,
        weapons:
        [
            new MeleeKnife
            {
                FireRate = OnDemand,
                Range = 2.2f,
                DamageMultiplier = new("[{0}]Shot_DmgMul"),
                SlashRef = DroneShots.Slash,
                SlashSFXs = ["Gun/Knife"],
            },
        ],
        fire: [new DroneNormalAttackTask()],
        skill: Skill(new ActorBoostSpeedAllyTask { TargetType = ECharacterType.Player, Rate = new("[{0}]Skill_FireRateBonus"), Duration = new("[{0}]Skill_Duration") }));

    /// <summary>
    /// Covers the common case of one step and a cooldown, with no limit on casts set.
    /// </summary>
    private static MultiTaskSkill Skill(BaseTask step) => new(Drone.ButtonSkill) { CooldownSkillValue = new("[{0}]Skill_Cooldown"), Steps = [step] };

    private static GunBase PelletGun(string bullet, float scatter) => new()
    {
        FireRate = OnDemand,
        BulletRef = bullet,
        BulletVelocityConfig = new("[{0}]Shot_Speed"),
        DamageMultiplier = new("[{0}]Shot_DmgMul"),
        ShootPatterns = [new Spread_ShootPattern { Scatter = scatter }],
        MuzzleEffect = DroneShots.Muzzle,
        FireSFXs = ["Gun/Drone"],
        SoundVolume = 0.3f,
    };

    /// <summary>
    /// Both shells share the throw angle and the gravity key; only the template and the damage
    /// differ.
    /// </summary>
    private static Launcher Mortar(string shell, ValueConfigSearch damage) => new()
    {
        FireRate = OnDemand,
        ThrowAngle = 35,
        BulletRef = shell,
        BulletVelocityConfig = new("[{0}]Shell_Gravity"),
        DamageMultiplier = damage,
        ShootPatterns = [new Spread_ShootPattern()],
        MuzzleEffect = "",
        FireSFXs = ["Gun/DroneRocket"],
    };

    /// <summary>
    /// Puts the parts together in a fixed nesting: root, swivel, model, muzzle.
    /// DroneAnimationHandler looks for the figure and takes its parent as the swivel, so without
    /// that level the drone would neither flip nor tilt.
    /// </summary>
    private static SceneObject Build(EDrone type, WeaponBase[] weapons, BaseTask[] fire, MultiTaskSkill skill, params CharacterBehaviour[] more)
    {
        Figure figure = Figures.Create($"{type}Drone");
        (figure.DrawLayer, figure.Order) = (DrawLayers.Hero, -3);
        // As a child of the model the muzzle follows its tilt and flip, and Drone.GetLookDirection
        // measures its aim from the current attack point.
        SceneObject muzzle = new("Muzzle") { LocalPosition = new Vector2(0.45f, 0) };
        // One attack point for each weapon, all the same object: the bazooka's two weapons give a
        // list that holds the muzzle twice.
        WeaponHandler weaponHandler = new() { DefaultAttackPoints = [.. weapons.Select(_ => muzzle)] };
        // Loaded in array order, on which the bazooka's WeaponIndex of 1 relies.
        foreach (WeaponBase weapon in weapons)
            weaponHandler.LoadWeapon(weapon, item: null);

        return new SceneObject($"{type}Drone")
        {
            Components =
            [
                new Drone { DroneType = type, IsUseHealBar = false },
                new Body { Kind = BodyKind.Kinematic },
                new Tagger(ETag.Drone),
                new SkillEngine(skill, new DroneMultitaskSkill { Steps = fire }),
                new ActorBehaviourHandler([new FollowTarget { TargetType = ECharacterType.Player, Offset = new Vector2(-1.3f, 2.6f), FollowSpeed = 0.12f }, .. more]),
                new DroneMoveHandler(),
                new AttackHandler { TargetMask = Layers.EnemyHitBox, TargetType = ECharacterType.Foes },
                new DetectTargetHandler { DirectTargetMainActor = false, OnlyInSight = true, TargetMask = Layers.EnemyHitBox, TargetType = ECharacterType.Foes },
                new DroneAnimationHandler(),
                new DroneInputListener { SkillTexture = $"drones/icon.{type}", SkillSound = $"Drone/{type}" },
                new ObjectSoundHandler { PlayOnAwake = false },
                weaponHandler,
            ],
            Children = [new SceneObject("Swivel") { Children = [new SceneObject("Model") { Components = [figure], Children = [muzzle] }] }],
        };
    }
}
