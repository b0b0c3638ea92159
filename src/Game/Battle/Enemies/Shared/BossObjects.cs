using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The templates that several bosses share: warnings and the beam.</summary>
public static class BossObjects
{
    /// <summary>The <see cref="WarningLine"/> before a <see cref="Beam"/>. Both end at the first wall and can follow a target.</summary>
    public const string Line = "BossObject/Line";

    public const string Beam = "BossObject/Beam";

    /// <summary>The ring of <see cref="Boss_3_2_SkillTask"/> with plain balls, which rebound once they have left it.</summary>
    public const string SheddingRing = "BossObject/SheddingRing";

    public const float BeamWidth = 0.6f;

    /// <summary>Longer than the diagonal of a boss room.</summary>
    private const float BeamLength = 30;

    private const string SheddingBall = "BossObject/SheddingBall";
    private const float RingSeconds = 8;

    public static void Register(Templates templates)
    {
        AddSheddingRing(templates, SheddingRing, SheddingBall, "effects/shot.enemy");
        templates.Add(Line, LineBeforeBeam, isReused: true);
        templates.Add(Beam, Laser, isReused: true);

        // Behind the terrain, which hides the part of the circle where nobody can stand.
        templates.Add(AreaMark.Address, () => new SceneObject { Components = [new AreaMark { DrawLayer = DrawLayers.Ground, Order = -100 }] }, isReused: true);
    }

    /// <summary>A bullet whose size and damage, like its speed, must have rows: "Strum_" reads "[{0}]Strum_BulletSize" and so on.</summary>
    public static SkillBullet Bullet(string template, string keyPrefix) => new(template, keyPrefix)
    {
        BulletSize = new($"[{{0}}]{keyPrefix}BulletSize"),
        BulletDmg = new($"[{{0}}]{keyPrefix}BulletDmg"),
    };

    /// <summary>Adds a <see cref="SheddingRing"/> whose balls have another picture.</summary>
    public static void AddSheddingRing(Templates templates, string ring, string ball, string sprite)
    {
        templates.Add(ball, Ball, isReused: true);
        templates.Add(ring, Ring, isReused: true);

        SceneObject Ball()
        {
            SceneObject shot = EnemyShots.Straight(EnemyShots.Picture(sprite));
            shot.Add(new HitActionBounceObject { MaxReflect = 1 });
            return shot;
        }

        SceneObject Ring() => new()
        {
            Components =
            [
                new CirclePatternBulletSpawner { ItemPrefabs = ball },
                new AutoRotateObject(),
                new AutoMoveObjectDirect(),
                new AutoDestroyObject { IsAutoDestroy = true, TimeDestroy = RingSeconds },
            ],
        };
    }

    /// <summary>A step that lobs a bullet onto a mark, on the floor or on a ledge.</summary>
    public static Boss_3_3_Skill2Task Lob(string animation, ShotPoint from, SkillBullet bullet, ValueConfigSearch radius) => new()
    {
        AnimationSkill = animation,
        TrackAnimation = 0,
        ShotPos = from,
        Bullet = bullet,
        MarkRadius = radius,
        Elevation = 62,
        GroundMask = Layers.Solid,
        VFX_Name = "VFX_Enemy_Muzzle",
    };

    private static SceneObject LineBeforeBeam()
    {
        SceneObject[] ends = [new("Start"), new("End")];
        LineGraphic band = new() { Tint = ElementShades.Enemy.Base.Faded(0.25f), DrawLayer = DrawLayers.Shots, Order = -2 };

        return new SceneObject
        {
            Components =
            [
                new WarningLine { Points = ends, Band = band, BeamWidth = BeamWidth },
                new LaserTracking { StartDelay = 0.2f },
                new LineControlByPoint { P0 = ends[0], P1 = ends[1] },
                new LineGraphic { Sprite = Sprites.Get("boss-objects/laser.warn"), Width = 0.24f, TileLength = 1.2f, DrawLayer = DrawLayers.Shots, Order = -1 },
            ],
            Children = [.. ends, new SceneObject("Band") { Components = [band] }],
        };
    }

    private static SceneObject Laser() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new LaserObject { Length = BeamLength },
            new LaserTracking { StartDelay = 0.3f },
            new LineCollider { Width = BeamWidth, IsTrigger = true },
            new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true },
            new AutoDestroyObject(),
            new BossBeamGraphic { Width = BeamWidth, DrawLayer = DrawLayers.Shots },
        ],
    };
}
