/*
 * Counts hits instead of damage: GetHit takes one off Health for a weapon hit, shows an effect and
 * swaps the picture, and switches the object off at zero. Create adds the falling body, the
 * collider and the hit boxes.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>A crate that stops three shots of any damage and from any side. It is never targeted.</summary>
public sealed class WoodenCrate(SpriteGraphic picture) : Character
{
    private const float Size = 0.9f;

    public string VFX_Broken { get; init; } = "VFX_Crate_Broken";

    /// <summary>The number of hits until it breaks.</summary>
    public int Health { get; private set; } = 3;

    public override bool CanFocusOn => false;

    public static SceneObject Create()
    {
        // The number must match the initial Health, because GetHit picks the later pictures by the
        // hits that are left.
        SpriteGraphic picture = RoomObject.Picture("room-objects/crate.3");
        SceneObject model = RoomObject.Holding(picture);
        return new SceneObject
        {
            Layer = LayerId.Character,
            Components =
            [
                new WoodenCrate(picture),
                new Body { GravityFactor = 4.5f },
                new BoxCollider(Size, Size) { Offset = new Vector2(0, Size / 2) },
                new PhysicObject(model),
            ],
            Children = [model, HitBox(LayerId.EnemyHitBox), HitBox(LayerId.HeroHitBox)],
        };

        // One hit box for each side's layer. They are siblings of the model, so the stretching by
        // PhysicObject does not change their size.
        static SceneObject HitBox(int layer) => new("Hitbox") { Layer = layer, Components = [RoomObject.Zone(Size, Size), new HitBox()] };
    }

    public override ECharacterType GetCharacterType() => ECharacterType.Damageable;

    /// <summary>Always returns false, so that hits on crates do not count as hits or kills.</summary>
    public override bool GetHit(DamageSource damageSource, IDamageDealer? dealer)
    {
        // Damage of other kinds costs no hit. A hit after the last one is ignored too, so Health
        // does not fall below 0.
        if (damageSource.Kind != EDamageSource.Weapon || Health < 1)
            return false;

        Health--;
        if (VFX_Broken != "")
            GameObjectSpawner.Get<EffectAbstract>(VFX_Broken).Active(Position + new Vector2(0, Size / 2));

        // From 3, the hits lead to crate.2, then crate.1, then a hidden object, so no picture is
        // needed for 0.
        if (Health < 1)
            Object.SetActive(false);
        else
            picture.Sprite = Sprites.Get($"room-objects/crate.{Health}");
        return false;
    }

    public override void PrepareBehaviours()
    {
    }

    public override void StartBehaviours()
    {
    }

    public override void OnDead()
    {
    }
}
