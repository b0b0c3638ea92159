/*
 * Builds small samples of hit effects, timers and shooters, and shows them by name. Register has
 * to run before Show, because the balls and the mother are created from templates that it adds.
 * Show first looks a name up in the Balls table, then handles the mother, and takes the remaining
 * names as objects placed on the floor or in the air. The helpers at the end assemble the objects,
 * and Place also limits how long they stay.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Viewer;

/// <summary>One example of each hit action, timer and level shooter, for the range and for tests.</summary>
public static class RangeExhibits
{
    /// <summary>
    /// Sets the template addresses apart from the bare names: Show takes Bounce, the templates know
    /// Exhibit/Bounce.
    /// </summary>
    private const string Prefix = "Exhibit/";
    /// <summary>
    /// Seconds that the thorn and the placed objects stay; the fired balls do not use it.
    /// </summary>
    private const float Seconds = 4;

    /// <summary>Balls with add-ons: the direction in which each is fired, and after how many contacts it ends.</summary>
    private static readonly Dictionary<string, (float Angle, int Contacts, Func<SceneObject> Build)> Balls = new()
    {
        ["Bounce"] = (215, 3, () => Ball(new HitActionBounceObject { MaxReflect = Value(2) }, new HitActionPlaySound("World/Spring"))),
        ["Destroy"] = (215, -1, () => Ball(new HitActionDestroy())),
        ["Reflect"] = (215, 2, () => Ball(new HitActionReflectBackToOrigin())),
        ["Return"] = (215, -1, () => Ball(new HitActionMoveBackOrigin { BackSpeedMul = Value(2) })),
        ["Freeze"] = (188, 1, () => Ball(new HitActionSetStatus { Status = EStatus.Freeze, DurationStatus = Value(2) })),
        ["Pattern"] = (215, 1, () => Ball(new HitActionShotByPattern { PatternPrefab = EnemyShots.StarOfEight, Bullet = Kind(EnemyShots.Burr) })),
        ["Explode"] = (215, 1, () => Ball(new HitActionSpawnExplode(new(EnemyShots.Explosion, Value(1.5f), Value(2))))),
        ["Ring"] = (215, 1, () => Ball(new HitActionSpreadBullet
        {
            BulletTemplate = EnemyShots.Ball,
            NumberBullet = Value(6),
            SizeBullet = Value(0.8f),
            VelocityBullet = Value(5),
            AngleOffset = 15,
        })),
        ["Burst"] = (215, 1, () => Ball(new SpreadBulletImpactHandler
        {
            BulletTemplate = Prefix + "Arrow",
            NumberBullet = Value(10),
            SizeBullet = Value(0.7f),
            ExplodeForce = Value(7),
        })),
        ["Fuse"] = (150, 1, () => Ball(new AutoDisableObjectViaConfig(Value(0.6f)))),
        ["Satellites"] = (170, 1, Satellites),
        ["Caster"] = (170, 1, () => Ball(new AutoCastSkill(), new SkillEngine(new MultiTaskSkill(0)
        {
            CooldownSkillValue = Value(0.5f),
            Steps = [new PlaySoundTask("Enemy/Warning")],
        }))),
    };

    /// <summary>
    /// The names after the table's keys are those that Show handles itself. A new exhibit that is
    /// no ball needs an entry both here and in Show, or it will appear as the shield.
    /// </summary>
    public static IEnumerable<string> Names => [.. Balls.Keys, "Mother", "Thorn", "SkyShooter", "Timer", "Blocker"];

    public static void Register(Templates templates)
    {
        // The table's function is registered, not a finished object, so each ball that is built
        // gets components of its own.
        foreach ((string name, (_, _, Func<SceneObject> build)) in Balls)
            templates.Add(Prefix + name, build, isReused: true);

        // This is the bullet that Burst scatters, not an exhibit, so it is missing from Names and
        // has no angle or contact count.
        templates.Add(Prefix + "Arrow", () => With(
            EnemyShots.Shot(new BulletSimpleDamageObject(), new BulletMovePhysicsHandler(), EnemyShots.Picture("enemy-shots/homing")),
            new Body(), new RotateFollowRigidbody()), isReused: true);
        // The weapon ball's template is looked up when a mother is built, not here, so it may be
        // registered later than this one.
        templates.Add(Prefix + "Mother", () => With(
            templates.Create(EnemyShots.WeaponBall),
            new SmallBulletSpawner { StartDelay = Value(0.5f), FireRate = Value(4), Shooter = Gun(EnemyShots.WeaponBall, 6) }), isReused: true);
    }

    /// <summary>Shows one exhibit in the name of an enemy, from a position left of which there is room.</summary>
    /// <returns>The exhibit's object, if the caller can get at it.</returns>
    public static SceneObject? Show(string name, Character caster, Vector2 from)
    {
        if (Balls.TryGetValue(name, out (float Angle, int Contacts, Func<SceneObject> Build) ball))
        {
            BulletSimpleDamageObject bullet = Kind(Prefix + name).Spawn(caster, from, ball.Angle);
            // The contact limit is set before Play, so it holds from the start of the flight: 3
            // for Bounce, -1 for Destroy.
            bullet.SetMaxHit(ball.Contacts);
            bullet.Play();
            return bullet.Object;
        }

        if (name == "Mother")
        {
            SceneObject muzzle = Place(new SceneObject("Muzzle"), from);
            // The mother leaves the muzzle to the left and slightly upwards: (-1, 0.3) at unit
            // length is about (-0.96, 0.29). The shot is not handed back by the gun here, hence
            // the null.
            Gun(Prefix + name, 2).SetUp(caster).Trigger(muzzle, null, new Vector2(-1, 0.3f).Unit(), null, null);
            return null;
        }

        // Floor exhibits stand four units left of the start, and the cloud hangs four above it:
        // from (14, 1.9) that gives (10, 0) and (14, 5.9). Any name without a case of its own ends
        // at the shield.
        Vector2 ground = new(from.X - 4, 0);
        return name switch
        {
            "Thorn" => Thorn(caster, ground),
            "SkyShooter" => Cloud(from + new Vector2(0, 4)),
            "Timer" => Place(Brazier(), ground),
            _ => Place(Shield(), ground),
        };
    }

    private static SceneObject Thorn(Character caster, Vector2 position)
    {
        ThornAttackCollider thorn = SkillBullet.Place<ThornAttackCollider>(ThornAttackCollider.Address, position);
        thorn.SetUp(caster, pushForce: 10, delay: 1);
        // The thorn does not pass through Place, so its end is set here, by a delayed return to
        // the pool.
        PoolManager.Despawn(thorn, Seconds);
        return thorn.Object;
    }

    private static SceneObject Cloud(Vector2 position)
    {
        SceneObject cloud = Place(Host.Current.Templates.Create(SkyShooter.Address), position);
        // The stats, with a base damage of 30, are in place before the behaviours start.
        cloud.Get<Character>().SetUp(new StatGroup().SetBaseValue(StatKey.Dmg, 30));
        cloud.Get<Character>().StartBehaviours();
        return cloud;
    }

    /// <summary>A fire pit that flares up at the start of a stage and every second after it.</summary>
    private static SceneObject Brazier()
    {
        SceneObject brazier = Prop("world1-furniture/brazier");
        // The callback reads the position each time it runs, so the flame appears 1.5 above
        // wherever Place has put the brazier, not where it was built.
        return With(brazier, new FirePitObject(), new AutoInvokeGameObjectDungeonTimer(Value(1), () =>
            GameObjectSpawner.Get<EffectAbstract>("VFX_Impact_Fire").Active(brazier.Position + new Vector2(0, 1.5f))));
    }

    private static SceneObject Shield()
    {
        // The trigger is 2.5 high and raised by 1.25, so it reaches from the floor to the top.
        SceneObject shield = With(Prop("world1-props/column"), new Blocker(), new BoxCollider(0.7f, 2.5f) { Offset = new Vector2(0, 1.25f), IsTrigger = true });
        shield.Layer = LayerId.EnemyHitBox;
        return shield;
    }

    /// <summary>A spinning ball whose two companions move out to their orbit.</summary>
    private static SceneObject Satellites()
    {
        // The companions are built first, because the bullet needs their components in its list
        // before the ball itself is made.
        SceneObject[] minis = [Mini(1), Mini(-1)];
        BulletSimpleDamageObjectHasMiniBullet bullet = new() { MiniBullets = [.. minis.Select(mini => mini.Get<BulletSimpleDamageObject>())], DmgMiniBullet = Value(0.3f) };
        SceneObject ball = EnemyShots.Shot(bullet, new AutoMoveObjectDirect(), EnemyShots.Picture("effects/shot.enemy"));
        // As children they turn with the ball. Their targets are local, (0, 1) and (0, -1), so
        // they end on opposite sides of it whatever its rotation.
        Array.ForEach(minis, mini => ball.Add(mini));
        return With(ball, new AutoRotateObjectViaConfig(Value(300)));

        static SceneObject Mini(float side) => EnemyShots.Shot(
            new BulletSimpleDamageObject(),
            new AutoMoveToLocalPosition { LocalPositionTarget = new Vector2(0, side), Speed = new Stat(2) },
            EnemyShots.Picture("enemy-shots/burr"));
    }

    private static SceneObject Place(SceneObject exhibit, Vector2 position)
    {
        exhibit.LocalPosition = position;
        // The position is set before the object joins the scene, so it never shows up at the
        // origin first.
        return Scenes.Current.Add(With(exhibit, new AutoDisableObjectViaConfig(Value(Seconds))));
    }

    private static SceneObject Prop(string sprite) => new(sprite) { Components = [new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Pickups }] };

    private static SceneObject Ball(params Component[] addOns) =>
        With(EnemyShots.Shot(new BulletSimpleDamageObject(), new AutoMoveObjectDirect(), EnemyShots.Picture("effects/shot.enemy")), addOns);

    /// <summary>
    /// Returns the same holder, not a copy, so calls can be nested in expressions.
    /// </summary>
    private static SceneObject With(SceneObject holder, params Component[] addOns)
    {
        Array.ForEach(addOns, addOn => holder.Add(addOn));
        return holder;
    }

    /// <summary>
    /// Serves both stages of the mother: she flies at velocity 2, and the small balls that she
    /// releases at 6, so they outrun her.
    /// </summary>
    private static EnemyRangeShooter Gun(string bullet, float velocity) =>
        new() { FireRate = -1, EventTriggerShot = false, BulletVelocity = velocity, ShootPatterns = [new Spread_ShootPattern()], BulletRefs = [bullet] };

    private static SkillBullet Kind(string template) => new(template) { BulletVelocity = Value(5) };

    /// <summary>
    /// Wraps a fixed number for components that expect a configured value.
    /// </summary>
    private static ValueConfigSearch Value(float number) => new("", number);
}
