using System.Numerics;

namespace Game.Battle;

/// <summary>What the enemies of Prism Hollow fire. Heavy shots are large cut gems, light ones are splinters.</summary>
internal static class World10Shots
{
    public const string Shard = "PrismShot/Shard";

    /// <summary>Rebounds from walls until its row "BulletReflect" ends it.</summary>
    public const string Glint = "PrismShot/Glint";

    public const string MoonDust = "PrismShot/MoonDust";
    public const string MoonRing = "PrismShot/MoonRing";
    public const string Gem = "PrismShot/Gem";
    public const string Escort = "PrismShot/Escort";
    public const string StarBurst = "PrismShot/StarBurst";

    private const string Splinter = "PrismShot/Splinter";
    private const int MostRebounds = 9;
    private const int RingShots = 10;
    private const int StarShots = 10;

    public static void Register(Templates templates)
    {
        Add(Shard, () => EnemyShots.Straight(Picture("shard")));
        Add(Glint, () => With(EnemyShots.Straight(Picture("glint")), new HitActionBounceObject { MaxReflect = MostRebounds }));
        Add(MoonDust, () => With(EnemyShots.Straight(Picture("moon")), new HitActionSlow()));
        Add(MoonRing, () => EnemyShots.Star(RingShots));
        Add(Gem, () => EnemyShots.Straight(EnemyShots.Spinning("world10-shots/gem", -90), radius: 0.4f));
        Add(Splinter, () => EnemyShots.Shot(new BulletSimpleDamageObject(), new NullMoveHandler(), Picture("splinter"), radius: 0.15f));
        Add(Escort, () => EnemyShots.TurningRing(Splinter));
        Add(StarBurst, PointedStar);

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    public static SceneObject Picture(string name) => EnemyShots.Picture($"world10-shots/{name}");

    private static SceneObject With(SceneObject shot, BaseHitTriggerAction action)
    {
        shot.Add(action);
        return shot;
    }

    /// <summary>Every second shard starts further out, so that the burst has five points. It is lifted clear of the floor.</summary>
    private static SceneObject PointedStar()
    {
        SceneObject star = EnemyShots.Star(StarShots);
        foreach ((int index, SceneObject marker) in star.Children.Index())
            marker.LocalPosition = marker.LocalPosition * (index % 2 == 0 ? 2.2f : 1) + new Vector2(0, 0.4f);
        return star;
    }
}
