/*
 * Builds three simple enemies and registers them as templates. Walker and Flyer choose the actor,
 * the way of moving and the patrol, then pass them to Dummy, which adds the parts that all three
 * share. Each call of a template builds a new tree of objects.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Viewer;

/// <summary>The first enemies as targets: they walk and fly to and fro, and hurt only who touches them.</summary>
internal static class RangeDummies
{
    public static void Register(Templates templates)
    {
        templates.Add("Range/Enemy0", () => Walker("Mossback", new Vector2(1.1f, 1.1f)));
        templates.Add("Range/Enemy24", () => Walker("Logback", new Vector2(1.2f, 1.2f)));
        templates.Add("Range/Enemy22", () => Flyer("Duskwing", new Vector2(1.1f, 0.9f)));
    }

    /// <summary>
    /// Heights follow from the size: for Logback, 1.2 high, the middle lies at 0.6 and the health
    /// bar at 1.95. Only walkers get a ground shadow, as wide as their body.
    /// </summary>
    private static SceneObject Walker(string figure, Vector2 size) => Dummy(figure, size, new EnemyNormal
    {
        SoundData = Sounds,
        MidTransform = new SceneObject("Mid") { LocalPosition = new Vector2(0, size.Y / 2) },
        HealthBarPlace = new SceneObject("HealthBarPlace") { LocalPosition = new Vector2(0, size.Y + 0.75f) },
    }, new GroundMoveHandler(), new RangePatrol(), new GroundShadow { Width = size.X });

    private static SceneObject Flyer(string figure, Vector2 size) => Dummy(figure, size, new EnemyFlyNormal
    {
        SoundData = Sounds,
        MidTransform = new SceneObject("Mid") { LocalPosition = new Vector2(0, size.Y / 2) },
        HealthBarPlace = new SceneObject("HealthBarPlace") { LocalPosition = new Vector2(0, size.Y + 0.7f) },
    }, new AirMoveHandler(), new RangePatrol { Swing = 0.6f });

    /// <summary>
    /// One instance serves all dummies, so a change to it would reach every one of them.
    /// </summary>
    private static CharacterSoundData Sounds { get; } = new() { HurtSFXs = ["Enemy/Hurt"], DieSFXs = ["Enemy/Die"] };

    /// <summary>
    /// The actor must come with MidTransform and HealthBarPlace set, because both are added as
    /// children here without a check.
    /// </summary>
    private static SceneObject Dummy(string name, Vector2 size, EnemyBase actor, params Component[] parts)
    {
        Figure figure = Figures.Create(name);
        figure.DrawLayer = DrawLayers.Enemies;

        // Both colliders are raised by half their height, so they stand on the object's origin: a
        // height of 1.1 reaches from 0 to 1.1. The actor's own collider is on the Character layer;
        // the child repeats its shape as a trigger on the EnemyHitBox layer.
        return new SceneObject(name)
        {
            Layer = LayerId.Character,
            Components =
            [
                actor,
                new Body { GravityFactor = 4.5f },
                new BoxCollider(size.X, size.Y) { Offset = new Vector2(0, size.Y / 2) },
                new Tagger(ETag.Enemy),
                new StatusEngine(),
                new EnemyAnimationHandler { AppearAnim = "appear" },
                new ObjectSoundHandler { PlayOnAwake = false },
                .. parts,
            ],
            Children =
            [
                new SceneObject("Model") { Components = [figure] },
                actor.MidTransform!,
                actor.HealthBarPlace!,
                new SceneObject("Hitbox")
                {
                    Layer = LayerId.EnemyHitBox,
                    Components = [new BoxCollider(size.X, size.Y) { Offset = new Vector2(0, size.Y / 2), IsTrigger = true }, new HitBox(), new RangeTouch()],
                },
            ],
        };
    }
}
