namespace Game.Core;

/// <summary>The physics layers of objects.</summary>
public static class LayerId
{
    public const int Ground = 8;
    public const int Platform = 9;
    public const int Character = 10;
    public const int HeroHitBox = 11;
    public const int EnemyHitBox = 12;
    public const int HeroProjectile = 13;
    public const int EnemyProjectile = 14;
    public const int Pickup = 15;
    public const int Zone = 16;
    public const int Barrier = 17;
    public const int Coin = 20;
    public const int Collector = 21;
}

/// <summary>The physics layers as masks, for queries: <c>Physics.Ray(from, way, Layers.Ground | Layers.Platform)</c>.</summary>
public static class Layers
{
    public const int Ground = 1 << LayerId.Ground;
    public const int Platform = 1 << LayerId.Platform;
    public const int Character = 1 << LayerId.Character;
    public const int HeroHitBox = 1 << LayerId.HeroHitBox;
    public const int EnemyHitBox = 1 << LayerId.EnemyHitBox;
    public const int HitBox = HeroHitBox | EnemyHitBox;
    public const int HeroProjectile = 1 << LayerId.HeroProjectile;
    public const int EnemyProjectile = 1 << LayerId.EnemyProjectile;
    public const int Pickup = 1 << LayerId.Pickup;
    public const int Zone = 1 << LayerId.Zone;
    public const int Barrier = 1 << LayerId.Barrier;
    public const int Coin = 1 << LayerId.Coin;
    public const int Collector = 1 << LayerId.Collector;

    /// <summary>The layers that carry a character. Queries without a mask use them.</summary>
    public const int Solid = Ground | Platform;

    /// <summary>The layer of objects without a layer of their own. It collides with everything.</summary>
    private const int Default = 1;

    /// <summary>Sets which layers collide. Characters pass through each other, and shots pass through platforms.</summary>
    public static void Register(PhysicsWorld world)
    {
        world.DefaultMask = Solid;

        world.SetCollisions(LayerId.Ground, Default | Character | HeroProjectile | EnemyProjectile | Pickup | Coin);
        world.SetCollisions(LayerId.Platform, Default | Character | Pickup | Coin);
        world.SetCollisions(LayerId.Character, Default | Solid | Barrier | Zone | Pickup);
        world.SetCollisions(LayerId.HeroHitBox, Default | EnemyHitBox | EnemyProjectile | Zone | Pickup);
        world.SetCollisions(LayerId.EnemyHitBox, Default | HeroHitBox | HeroProjectile | Zone);
        world.SetCollisions(LayerId.HeroProjectile, Default | Ground | EnemyHitBox | Zone | Barrier);
        world.SetCollisions(LayerId.EnemyProjectile, Default | Ground | HeroHitBox | Zone | Barrier);
        world.SetCollisions(LayerId.Pickup, Default | Solid | Character | HeroHitBox);
        world.SetCollisions(LayerId.Zone, Default | Character | HitBox | HeroProjectile | EnemyProjectile);
        world.SetCollisions(LayerId.Barrier, Default | Character | HeroProjectile | EnemyProjectile);
        world.SetCollisions(LayerId.Coin, Solid | Collector);
        world.SetCollisions(LayerId.Collector, Coin);
    }
}
