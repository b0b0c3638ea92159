using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A frost cloud above the battlefield that hails on the hero's enemies. Its owner gives it stats and a place.</summary>
public sealed class SkyShooter : InvulnerableCharacter
{
    public const string Address = "Room/SkyShooter";

    /// <summary>Enough to reach the corners of a room from its top.</summary>
    private const float Reach = 30;

    public static SceneObject Create()
    {
        WeaponHandler weapons = new();
        weapons.LoadWeapon(new GunBase { Id = "IcyGun", FireRate = 1, Range = Reach, BulletVelocity = 14, ShootPatterns = [new Spread_ShootPattern()] }, null);

        return new SceneObject
        {
            Components =
            [
                new SkyShooter(),
                new Tagger(),
                new ActorBehaviourHandler(new AttackTargetWhenInRange(), new LookAtClosestTarget()),
                new AttackHandler { TargetMask = Layers.EnemyHitBox, TargetType = ECharacterType.Foes },
                new DetectTargetHandler { DirectTargetMainActor = false, DetectRange = Reach, TargetMask = Layers.EnemyHitBox, TargetType = ECharacterType.Foes },
                new ObjectSoundHandler { PlayOnAwake = false },
                RoomObject.Picture("room-extras/cloud"),
            ],
            Children = [new SceneObject("Weapons") { LocalPosition = new Vector2(0, -0.3f), Components = [weapons] }],
        };
    }
}
