using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The templates of what enemies fire and place. Skills take them from the pool by these addresses.</summary>
public static class EnemyShots
{
    /// <summary>The plain shot. It flies where it points, and can home in.</summary>
    public const string Ball = "EnemyShot/Ball";

    /// <summary>A large ball with a tail.</summary>
    public const string BigBall = "EnemyShot/BigBall";

    /// <summary>A ball that draws a trail, so that its bend can be read.</summary>
    public const string HomingBall = "EnemyShot/HomingBall";

    public const string Burr = "EnemyShot/Burr";

    /// <summary>A ball with a body, for skills that throw.</summary>
    public const string ThrownBall = "EnemyShot/ThrownBall";

    /// <summary>Explodes at whatever it touches.</summary>
    public const string Bomb = "EnemyShot/Bomb";

    public const string Explosion = "EnemyShot/Explosion";

    public const string PoisonBall = "EnemyShot/PoisonBall";

    public const string Puddle = "EnemyShot/Puddle";

    /// <summary>A turning ring whose bullets fly outwards.</summary>
    public const string Ring = "EnemyShot/Ring";

    /// <summary>A bullet that moves within the ring that it hangs on.</summary>
    public const string RingBall = "EnemyShot/RingBall";

    /// <summary>A bullet that a wheel carries. The ground does not stop it; the wheel ends at a wall as a whole.</summary>
    public const string WheelBall = "EnemyShot/WheelBall";

    /// <summary>A spinning hub that carries its bullets and ends at a wall.</summary>
    public const string Wheel = "EnemyShot/Wheel";

    /// <summary>A figure of eight bullets that point outwards.</summary>
    public const string StarOfEight = "EnemyShot/StarOfEight";

    public const string LaserEye = "EnemyShot/LaserEye";

    /// <summary>A beam up to the first wall, which can follow a target. It is played like a bullet and given a lifetime.</summary>
    public const string Ray = "EnemyShot/Ray";

    /// <summary>For weapons: a plain ball.</summary>
    public const string WeaponBall = "EnemyShot/WeaponBall";

    /// <summary>For throwing weapons: a spiked nut that marks where it will explode.</summary>
    public const string Nut = "EnemyShot/Nut";

    private const string Impact = "VFX_Enemy2_Impact";
    private const float BallRadius = 0.2f;
    private const float LifeSeconds = 6;

    public static void Register(Templates templates)
    {
        Add(Ball, () => Straight(Picture("effects/shot.enemy")));
        Add(BigBall, () => Straight(Picture("effects/shot.enemy.big"), radius: 0.36f));
        Add(HomingBall, () => Pointing(Picture("enemy-shots/homing")));
        Add(Burr, () => Straight(Spinning("enemy-shots/burr", 260)));
        Add(ThrownBall, () => Thrown(Shot(new BulletSimpleDamageObject(), new BulletMovePhysicsHandler(), Picture("effects/shot.enemy"))));
        Add(Bomb, () => Shot(new BombObject { DamageExplodePrefab = Explosion }, new AutoMoveObjectDirect(), Spinning("enemy-shots/nut", 200)));
        Add(Explosion, () => new SceneObject { Components = [new DamageExplode { LayerMask = Layers.HeroHitBox, VFX_Explode = "VFX_Enemy_Blast" }] });
        Add(PoisonBall, () => Straight(Picture("enemy-shots/poison")));
        Add(Puddle, () => PoisonPuddle(new PuddleGraphic("enemy-shots/puddle")));
        Add(Ring, () => TurningRing(RingBall));
        Add(RingBall, () => Shot(new BulletSimpleDamageObject(), new AutoMoveObjectByTransformUp { Heading = 0 }, Picture("effects/shot.enemy")));
        Add(WheelBall, () => Shot(new BulletSimpleDamageObject(), new NullMoveHandler(), Picture("enemy-shots/thorn"), passesWalls: true));
        Add(Wheel, SpinningWheel);
        Add(StarOfEight, () => Star(8));
        Add(LaserEye, () => Eye("effects/shot.enemy"));
        Add(Ray, Beam);
        Add(WeaponBall, () => OfWeapon("effects/shot.enemy"));
        Add(Nut, () => Shell("enemy-shots/nut"));
        Add(LandingMark.Address, () => new SceneObject { Components = [new LandingMark { DrawLayer = DrawLayers.Pickups }] });

        BattleEffects.Add(templates, "VFX_Enemy_Blast", () => BattleEffects.Explosion(0.8f, ElementShades.Enemy), "Hit/Explosion");
        BattleEffects.Add(templates, "VFX_Enemy_Muzzle", () => BattleEffects.Impact(ElementShades.Enemy, 0.6f));

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    /// <summary>A round shot of a skill. Worlds build their own shots with it.</summary>
    public static SceneObject Shot(BulletSimpleDamageObject bullet, Component mover, SceneObject picture, float radius = BallRadius, bool passesWalls = false)
    {
        if (passesWalls)
            picture.Add(new FaintInGround());

        return new SceneObject
        {
            Layer = LayerId.EnemyProjectile,
            Components =
            [
                bullet,
                mover,
                new CircleCollider(radius) { IsTrigger = true },
                new InvokeHitByTrigger { VFX_IMPACT = Impact, PassesWalls = passesWalls },
                Lifetime(),
            ],
            Children = [picture],
        };
    }

    /// <summary>A shot that flies straight, or homes in if its row says so.</summary>
    public static SceneObject Straight(SceneObject picture, float radius = BallRadius) => Shot(new BulletSimpleDamageObject(), new AutoMoveObjectDirect(), picture, radius);

    /// <summary>A shot that turns to point where it flies.</summary>
    public static SceneObject Pointing(SceneObject picture, float radius = BallRadius) =>
        Shot(new BulletSimpleDamageObject(), new AutoMoveObjectDirect { ChangeRightDirection = true }, picture, radius);

    /// <summary>A spinning shot that flies in an arc and lands on the floor or on its target's ledge.</summary>
    public static SceneObject Lobbed(string sprite, float radius, BaseHitTriggerAction? landing = null)
    {
        SceneObject shot = Shot(new BulletSimpleDamageObject(), new BulletMovePhysicsHandler(), Spinning(sprite, 300), radius);
        shot.Add(new Body());
        shot.Add(new LandsOnPlatforms { PassesAboveTarget = true });
        if (landing != null)
            shot.Add(landing);
        return shot;
    }

    public static SceneObject Picture(string sprite) => new("Picture") { Components = [new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Shots }] };

    /// <summary>A figure of bullets that point outwards, the first to the right.</summary>
    public static SceneObject Star(int count) => new()
    {
        Components = [new PatternBulletHellBase()],
        Children =
        [
            .. from index in Enumerable.Range(0, count)
               let angle = index * 360f / count
               select new SceneObject("Marker")
               {
                   LocalPosition = GameUtility.RotationToVector(angle) * 0.35f,
                   LocalRotation = angle,
                   Components = [new PositionHell()],
               },
        ],
    };

    private static AutoDestroyObject Lifetime() => new() { IsAutoDestroy = true, TimeDestroy = LifeSeconds };

    public static SceneObject Spinning(string sprite, float speed)
    {
        SceneObject picture = Picture(sprite);
        picture.Add(new SpinningPicture(speed));
        return picture;
    }

    private static SceneObject Thrown(SceneObject shot)
    {
        shot.Add(new Body());
        return shot;
    }

    public static SceneObject TurningRing(string bullet) => new()
    {
        Components = [new CirclePatternBulletSpawner { ItemPrefabs = bullet }, new AutoRotateObject(), new AutoMoveObjectDirect()],
    };

    /// <summary>The hub hurts nobody; its trigger is there for walls only.</summary>
    public static SceneObject SpinningWheel() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new Enemy17CircleBall { ItemPrefabs = WheelBall },
            new AutoRotateObject(),
            new AutoMoveObjectDirect(),
            new CircleCollider(BallRadius) { IsTrigger = true },
            new InvokeHitByTrigger { VFX_IMPACT = Impact, IgnoreLayerMask = Layers.HeroHitBox },
            Lifetime(),
        ],
    };

    internal static SceneObject PoisonPuddle(SpriteGraphic picture)
    {
        picture.DrawLayer = DrawLayers.Pickups;
        return new SceneObject
        {
            Layer = LayerId.EnemyProjectile,
            Components =
            [
                new PoisonObject(),
                new BoxCollider(1.8f, 0.5f) { IsTrigger = true },
                new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true },
                new AutoDestroyObject(),
                picture,
            ],
        };
    }

    /// <summary>A straight shot of a weapon.</summary>
    public static SceneObject OfWeapon(string sprite) => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new SmallBullet { MaxPiercing = 0 },
            new CircleCollider(BallRadius) { IsTrigger = true },
            new BulletMoveForwardHandler(),
            new InstantImpactHandler { ImpactEffect = Impact },
        ],
        Children = [Picture(sprite)],
    };

    /// <summary>What a throwing weapon lobs. It marks where it will explode.</summary>
    public static SceneObject Shell(string sprite) => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new LobbedBullet(),
            new Body(),
            new CircleCollider(BallRadius) { IsTrigger = true },
            new BulletMovePhysicsHandler(),
            new ShellImpactHandler { DamageExplodeTemplate = Explosion, Radius = new("[{0}]BlastRadius") },
            Lifetime(),
        ],
        Children = [Spinning(sprite, 420)],
    };

    private static LineGraphic BeamLine() => new() { Sprite = Sprites.Get("boss-objects/laser.beam"), Width = 0.6f, DrawLayer = DrawLayers.Shots };

    private static SceneObject BeamGlow(bool isActive = true)
    {
        SceneObject glow = Spinning("boss-objects/laser.start", 500);
        (glow.IsActive, glow.LocalScale, glow.Get<SpriteGraphic>().Order) = (isActive, new Vector2(0.8f), 1);
        return glow;
    }

    public static SceneObject Eye(string sprite)
    {
        (LineGraphic line, SceneObject start, SceneObject end) = (BeamLine(), BeamGlow(isActive: false), BeamGlow(isActive: false));
        return new SceneObject
        {
            Components =
            [
                new LaserEye { Lines = [line], StartPs = start, EndPS = end, LaserStartSFX = "Enemy/Shoot", LaserLoopSFX = "Boss/Beam", LaserEndSFX = "Boss/BeamEnd" },
                new ObjectSoundHandler { PlayOnAwake = false },
                line,
            ],
            Children = [Picture(sprite), start, end],
        };
    }

    private static SceneObject Beam()
    {
        SceneObject[] ends = [BeamGlow(), BeamGlow()];
        return new SceneObject
        {
            Layer = LayerId.EnemyProjectile,
            Components =
            [
                new BulletSimpleDamageObject(),
                new LaserTracking(),
                new LineControlByPoint { P0 = ends[0], P1 = ends[1] },
                new LineSimpleControl { Points = ends },
                new EdgeColliderByPoints { Points = ends },
                new LineCollider { Width = 0.45f, IsTrigger = true },
                new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true },
                Lifetime(),
                BeamLine(),
            ],
            Children = ends,
        };
    }
}
