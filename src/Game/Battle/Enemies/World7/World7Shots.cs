/*
 * Maps each shot address to a factory that builds its scene object. Falling shots get a body and
 * are driven by gravity, straight ones fly along their aim, and the fireball also carries a
 * burning status. Casters refer to the addresses alone, so Register has to run before a shot is
 * placed.
 */
namespace Game.Battle;

/// <summary>The coals, stones and slag of Cinder Forge.</summary>
public static class World7Shots
{
    public const string Coal = "ForgeShot/Coal";
    public const string Drop = "ForgeShot/Drop";
    public const string Fireball = "ForgeShot/Fireball";
    public const string FallingRock = "ForgeShot/FallingRock";
    public const string FallingChip = "ForgeShot/FallingChip";
    public const string Rock = "ForgeShot/Rock";
    public const string Chip = "ForgeShot/Chip";
    public const string WeaponEmber = "ForgeShot/WeaponEmber";
    public const string WeaponSpark = "ForgeShot/WeaponSpark";
    public const string WeaponSlag = "ForgeShot/WeaponSlag";

    /// <summary>Where something breaks through the floor.</summary>
    public const string Dust = "VFX_ImpactGround";

    /// <summary>
    /// Radius before the configured size is applied. At size 2, FallingShot makes a rock 0.9 wide
    /// from its centre and its mark 0.45 * 2 + 0.25 = 1.15.
    /// </summary>
    private const float RockRadius = 0.45f;
    private const float SmallRadius = 0.2f;

    public static void Register(Templates templates)
    {
        Add(Coal, () => Falling("coal", SmallRadius));
        Add(FallingRock, () => Falling("rock", RockRadius));
        Add(FallingChip, () => Falling("chip", SmallRadius));
        Add(Rock, () => EnemyShots.Straight(EnemyShots.Spinning("world7-shots/rock", 240), RockRadius));
        Add(Chip, () => EnemyShots.Straight(EnemyShots.Spinning("world7-shots/chip", 420), SmallRadius));
        Add(Drop, () => EnemyShots.Straight(EnemyShots.Picture("world7-shots/slag"), SmallRadius));
        Add(Fireball, Igniting);
        Add(WeaponEmber, () => EnemyShots.OfWeapon("world7-shots/ember"));
        Add(WeaponSpark, () => EnemyShots.OfWeapon("world7-shots/spark"));
        Add(WeaponSlag, () => EnemyShots.OfWeapon("world7-shots/slag"));

        // Marks each shot as reused, so whoever places one must set its size, caster, damage and
        // speed every time, as FallingShot.Drop does.
        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    /// <summary>It falls through ledges above the hero, so a ledge is no roof.</summary>
    private static SceneObject Falling(string picture, float radius)
    {
        // The move handler does nothing because the Body added below does the moving.
        // FallingShot.Drop fetches that Body to set its gravity and zero its velocity.
        SceneObject shot = EnemyShots.Shot(new BulletSimpleDamageObject(), new NullMoveHandler(), EnemyShots.Spinning($"world7-shots/{picture}", 200), radius);
        shot.Add(new Body());
        shot.Add(new LandsOnPlatforms { PassesAboveTarget = true });
        return shot;
    }

    private static SceneObject Igniting()
    {
        SceneObject ball = EnemyShots.Straight(EnemyShots.Picture("world7-shots/fireball"), 0.36f);
        // These keys name Enemy7024 outright instead of "[{0}]", so the burn takes its values from
        // there whoever fires the ball.
        ball.Add(new HitActionSetStatus
        {
            Status = EStatus.Flame,
            DurationStatus = new("[Enemy7024]BurnDuration"),
            DmgMul = new("[Enemy7024]BurnDmg"),
            Interval = new("[Enemy7024]BurnInterval"),
        });
        return ball;
    }
}
