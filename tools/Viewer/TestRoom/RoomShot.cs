/*
 * Builds and fires a pooled projectile. TestRoom registers Create as the template for ADDRESS, and
 * Fire then takes a copy, places and aims it, and activates it last. Deactivating the object ends
 * the flight, on touching ground or on becoming invisible.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>A shot that flies straight on until it meets the ground or leaves the view.</summary>
internal sealed class RoomShot : Component, ITriggerListener
{
    public const string ADDRESS = "Room/Shot";

    private const float Speed = 18;

    public static SceneObject Create() => new()
    {
        Layer = LayerId.HeroProjectile,
        Components =
        [
            new Body { Kind = BodyKind.Kinematic },
            new BoxCollider(0.3f, 0.15f) { IsTrigger = true, IsSwept = true },
            new SpriteGraphic("shots/shot.RifleGun") { DrawLayer = DrawLayers.Shots },
            new RoomShot(),
        ],
    };

    public static void Fire(Vector2 from, Vector2 direction)
    {
        SceneObject shot = Host.Current.Copies.Take(ADDRESS);
        shot.Teleport(from);
        shot.Forward = direction;
        // Speed holds for a direction of length 1: (1, 0) gives (18, 0).
        shot.Get<Body>().Velocity = direction * Speed;
        shot.SetActive(true);
    }

    /// <summary>
    /// Platforms sit on LayerId.Platform, so they don't stop a shot.
    /// </summary>
    public void OnTriggerBegin(Collider other)
    {
        if (other.Object.Layer == LayerId.Ground)
            Object.SetActive(false);
    }

    protected override void OnEnabled() => Get<SpriteGraphic>().BecameInvisible += () => Object.SetActive(false);
}
