using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The knives, hail and feathers of Stormcrown, and the warning before its dashes.</summary>
internal static class World9Shots
{
    public const string Knife = "StormShot/Knife";
    public const string Vane = "StormShot/Vane";
    public const string Gust = "StormShot/Gust";
    public const string Bolt = "StormShot/Bolt";
    public const string Hail = "StormShot/Hail";
    public const string Feather = "StormShot/Feather";
    public const string Bead = "StormShot/Bead";
    public const string Ray = "StormShot/Ray";
    public const string MuzzleEffect = "VFX_Enemy_Muzzle";

    public static void Register(Templates templates)
    {
        Add(Knife, () => EnemyShots.Straight(EnemyShots.Picture("world9-shots/knife")));
        Add(Bolt, () => EnemyShots.Straight(EnemyShots.Picture("world9-shots/bolt")));
        Add(Feather, () => EnemyShots.Shot(new Enemy9003BulletSkill2(), new AutoMoveObjectDirect(), EnemyShots.Picture("world9-shots/feather")));
        Add(Gust, () => EnemyShots.Straight(EnemyShots.Spinning("world9-shots/gust", 420)));
        Add(Hail, () => EnemyShots.Straight(EnemyShots.Spinning("world9-shots/hail", 240)));
        Add(Vane, ReturningKnife);
        Add(Bead, () => EnemyShots.Shot(new BulletSimpleDamageObject(), new AutoMoveToLocalPosition(), EnemyShots.Picture("world9-shots/bead"), passesWalls: true));
        Add(Ray, () => new SceneObject { Components = [new Enemy9003BulletRay(), new AutoFollowObject(), new AutoRotateObject()] });
        Add(DashLane.Address, () => new SceneObject { Components = [new DashLane { DrawLayer = DrawLayers.Pickups }] });

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    private static SceneObject ReturningKnife()
    {
        SceneObject shot = EnemyShots.Straight(EnemyShots.Spinning("world9-shots/vane", 900));
        shot.Add(new HitActionMoveBackOrigin { BackSpeedMul = new("[Enemy9022]BackSpeed") });
        return shot;
    }
}
