/*
 * Builds two shooters, a hail cloud and a storm, from one shared template; they differ only in
 * picture, bullet, sound and bullet speed. The components on the root find and attack foes, while
 * the weapon sits on a child object slightly below the picture.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A cloud above the battlefield that shoots at the hero's enemies. Its owner sets its stats and position.</summary>
public sealed class SkyShooter : InvulnerableCharacter
{
    public const string Address = "Room/SkyShooter";
    public const string StormAddress = "Room/StormShooter";

    /// <summary>Larger than any room.</summary>
    private const float Reach = 100;

    public static SceneObject Create() => Create("room-extras/cloud", CardBullets.Hail, "Card/Hail", speed: 17);

    public static SceneObject CreateStorm() => Create("card-effects/storm", CardBullets.Bolt, "Card/Spark", speed: 55);

    private static SceneObject Create(string picture, string bullet, string sound, float speed)
    {
        WeaponHandler weapons = new();
        // The gun's range is the same constant as the detection range, so a target that is
        // detected is not out of range for the gun.
        weapons.LoadWeapon(
            new GunBase { BulletRef = bullet, FireSFXs = [sound], MuzzleEffect = "", FireRate = 1, Range = Reach, BulletVelocity = speed, ShootPatterns = [new Spread_ShootPattern()] },
            null);

        // The attack and detection handlers carry the same mask and target type; change them
        // together, or the cloud would detect targets that its attack is not set up for. A
        // WallMask of 0 selects no layer.
        return new SceneObject
        {
            Components =
            [
                new SkyShooter(),
                new Tagger(),
                new ActorBehaviourHandler(new AttackTargetWhenInRange(), new LookAtClosestTarget()),
                new AttackHandler { TargetMask = Layers.EnemyHitBox, TargetType = ECharacterType.Foes },
                new DetectTargetHandler { DirectTargetMainActor = false, DetectRange = Reach, WallMask = 0, TargetMask = Layers.EnemyHitBox, TargetType = ECharacterType.Foes },
                new ObjectSoundHandler { PlayOnAwake = false },
                RoomObject.Picture(picture),
            ],
            Children = [new SceneObject("Weapons") { LocalPosition = new Vector2(0, -0.3f), Components = [weapons] }],
        };
    }
}
