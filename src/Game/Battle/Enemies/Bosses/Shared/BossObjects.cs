using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The templates that several bosses share: warnings and the beam.</summary>
public static class BossObjects
{
    /// <summary>The <see cref="WarningLine"/> before a <see cref="Beam"/>. Both end at the first wall and can follow a target.</summary>
    public const string Line = "BossObject/Line";

    public const string Beam = "BossObject/Beam";

    public const float BeamWidth = 0.6f;

    /// <summary>Longer than the diagonal of a boss room.</summary>
    private const float BeamLength = 30;

    public static void Register(Templates templates)
    {
        templates.Add(Line, LineBeforeBeam, isReused: true);
        templates.Add(Beam, Laser, isReused: true);

        // Behind the terrain, which hides the part of the circle where nobody can stand.
        templates.Add(AreaMark.Address, () => new SceneObject { Components = [new AreaMark { DrawLayer = DrawLayers.Ground, Order = -100 }] }, isReused: true);
    }

    /// <summary>A bullet whose size and damage, like its speed, must have rows: "Strum_" reads "[{0}]Strum_BulletSize" and so on.</summary>
    public static SkillBullet Bullet(string template, string keyPrefix) => new(template, keyPrefix)
    {
        Size = new($"[{{0}}]{keyPrefix}BulletSize"),
        Dmg = new($"[{{0}}]{keyPrefix}BulletDmg"),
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
            new InvokeHitByTrigger { HitEffect = "", PassesWalls = true },
            new AutoDestroyObject(),
            new BossBeamGraphic { Width = BeamWidth, DrawLayer = DrawLayers.Shots },
        ],
    };
}
