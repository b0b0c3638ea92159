using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>What the guild bosses fire and place.</summary>
public static class GuildBossShots
{
    public const string Drop = "GuildShot/Drop";
    public const string Pillar = "GuildShot/Pillar";
    public const string BubbleRing = "GuildShot/BubbleRing";
    public const string Jets = "GuildShot/Jets";
    public const string Leaf = "GuildShot/Leaf";
    public const string Dart = "GuildShot/Dart";
    public const string Gourd = "GuildShot/Gourd";
    public const string Spark = "GuildShot/Spark";
    public const string Rivet = "GuildShot/Rivet";
    public const string Nut = "GuildShot/Nut";
    public const string NutRing = "GuildShot/NutRing";
    public const string Bolt = "GuildShot/Bolt";
    public const string Splash = "VFX_Guild_Splash";

    private const string Bubble = "GuildShot/Bubble";
    private const string RingNut = "GuildShot/RingNut";

    /// <summary>A ring has left the room by then.</summary>
    private const float RingSeconds = 6;

    private static readonly Shades Water = new(Color.White, Color.Hex("8EE6FF"), Color.Hex("3A8BD0"));

    public static void Register(Templates templates)
    {
        Add(Drop, static () => EnemyShots.Straight(EnemyShots.Picture("guild-shots/drop")));
        Add(Pillar, WaterPillar.Create);
        Add(Bubble, static () => Carried(EnemyShots.Picture("guild-shots/bubble"), radius: 0.34f));
        Add(BubbleRing, static () => Ring(Bubble));
        Add(Jets, BW_XRay.Create);
        Add(Leaf, static () => EnemyShots.Straight(EnemyShots.Spinning("guild-shots/leaf", 420)));
        Add(Dart, static () => EnemyShots.Straight(EnemyShots.Picture("guild-shots/dart")));
        Add(Gourd, static () => EnemyShots.Straight(EnemyShots.Spinning("guild-shots/gourd", 140), radius: 0.42f));
        Add(Spark, static () => EnemyShots.Straight(EnemyShots.Spinning("guild-shots/spark", 700)));
        Add(Rivet, static () => EnemyShots.Straight(EnemyShots.Picture("guild-shots/rivet")));
        Add(Nut, static () => EnemyShots.Straight(EnemyShots.Spinning("guild-shots/nut", 240)));
        Add(RingNut, static () => Carried(EnemyShots.Spinning("guild-shots/nut", -240), radius: 0.2f));
        Add(NutRing, static () => Ring(RingNut, new AutoMoveObjectDirect()));
        Add(Bolt, static () => EnemyShots.Straight(EnemyShots.Picture("guild-shots/bolt"), radius: 0.24f));
        BattleEffects.Add(templates, Splash, static () => BattleEffects.Impact(Water, 1.3f));

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    private static SceneObject Carried(SceneObject picture, float radius)
    {
        picture.Add(new FaintInGround());
        return new SceneObject
        {
            Layer = LayerId.EnemyProjectile,
            Components = [new BulletSimpleDamageObject(), new CircleCollider(radius) { IsTrigger = true }, new InvokeHitByTrigger { PassesWalls = true }],
            Children = [picture],
        };
    }

    private static SceneObject Ring(string bullet, params Component[] more) => new()
    {
        Components =
        [
            new CirclePatternBulletSpawner { ItemPrefabs = bullet },
            new AutoRotateObject(),
            new AutoDestroyObject { IsAutoDestroy = true, TimeDestroy = RingSeconds },
            .. more,
        ],
    };
}
