namespace Game.Battle;

/// <summary>The sparks, jewels and whirlwinds of the Starless Throne.</summary>
internal static class World11Shots
{
    public const string SparkRing = "ThroneShot/SparkRing";
    public const string JewelRing = "ThroneShot/JewelRing";
    public const string WeaponSpark = "ThroneShot/WeaponSpark";

    /// <summary>A lob that leaves a whirlwind where it lands.</summary>
    public const string Whirl = "ThroneShot/Whirl";

    private const string Spark = "ThroneShot/Spark";
    private const string Jewel = "ThroneShot/Jewel";

    /// <summary>Seconds of homing. Any longer, and all bullets of a ring would meet in the hero.</summary>
    private const float HomingSeconds = 1.6f;

    public static void Register(Templates templates)
    {
        Add(Spark, () => RingBullet("world11-shots/spark"));
        Add(Jewel, () => RingBullet("world11-shots/jewel"));
        Add(SparkRing, () => EnemyShots.TurningRing(Spark));
        Add(JewelRing, () => EnemyShots.TurningRing(Jewel));
        Add(WeaponSpark, () => EnemyShots.OfWeapon("world11-shots/spark"));
        Add(Whirl, () => EnemyShots.Lobbed("world11-shots/whirl", 0.22f, new LeaveWhirlwindOnHit()));
        Add(Whirlwind.Address, Whirlwind.Create);

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    private static SceneObject RingBullet(string sprite) =>
        EnemyShots.Shot(new BulletSimpleDamageObject(), new AutoMoveObjectDirect { TrackingDuration = HomingSeconds }, EnemyShots.Spinning(sprite, 240));
}
