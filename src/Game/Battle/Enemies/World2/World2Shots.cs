/*
 * Holds the addresses of this world's shots and registers a builder for each. Enemies and bosses
 * name a shot by its constant, and the builder decides its picture, its flight and what its hit
 * does. The local Add registers every shot as reused, so a builder must not rely on running once
 * per throw.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>The pots, needles and stones of Amber Gulch.</summary>
internal static class World2Shots
{
    public const string WeaponPot = "World2Shot/WeaponPot";
    public const string WeaponNeedle = "World2Shot/WeaponNeedle";
    public const string Needle = "World2Shot/Needle";
    public const string PowderPot = "World2Shot/PowderPot";
    public const string Brick = "World2Shot/Brick";
    public const string Pot = "World2Shot/Pot";
    public const string Bloom = "World2Shot/Bloom";
    public const string Boulder = "World2Shot/Boulder";
    public const string Stone = "World2Shot/Stone";

    /// <summary>
    /// Private because only the bursts of Brick and Boulder refer to it.
    /// </summary>
    private const string Shard = "World2Shot/Shard";

    public static void Register(Templates templates)
    {
        Add(WeaponPot, () => EnemyShots.Shell("world2-shots/pot"));
        Add(WeaponNeedle, () => EnemyShots.OfWeapon("world2-shots/needle"));
        Add(Needle, () => EnemyShots.Straight(EnemyShots.Picture("world2-shots/needle")));
        Add(Shard, () => EnemyShots.Straight(EnemyShots.Spinning("world2-shots/shard", 500)));
        Add(PowderPot, () => EnemyShots.Shot(
            new BombObject { DamageExplodePrefab = EnemyShots.Explosion }, new AutoMoveObjectDirect(), EnemyShots.Spinning("world2-shots/pot", 160)));
        // Kilnback gives its lob the same radius key, so changing one without the other would make
        // mark and burst disagree. Pot and Boulder share their keys with Jugbelly and Mesadon in
        // the same way.
        Add(Brick, () => EnemyShots.Lobbed("world2-shots/brick", 0.25f, BurstOnHit.WithShards(Shard, new("[{0}]BlastRadius"))));
        Add(Pot, () => EnemyShots.Lobbed("world2-shots/pot", 0.22f, new BurstOnHit { Radius = new("[{0}]Pots_Radius") }));
        Add(Boulder, () => EnemyShots.Lobbed("world2-shots/boulder", 0.4f, BurstOnHit.WithShards(Shard, new("[{0}]Boulder_Radius"))));
        Add(Stone, () => EnemyShots.Lobbed("world2-shots/stone", 0.22f));
        Add(Bloom, ReturningBloom);

        void Add(string address, Func<SceneObject> build) => templates.Add(address, build, isReused: true);
    }

    private static SceneObject ReturningBloom()
    {
        SceneObject shot = EnemyShots.Straight(EnemyShots.Spinning("world2-shots/bloom", 540), 0.45f);
        // This key names Enemy2002, the id Saguarra is registered under, where the radius keys
        // above have a {0} placeholder.
        shot.Add(new HitActionMoveBackOrigin { BackSpeedMul = new("[Enemy2002]Bloom_BackSpeed") });
        return shot;
    }
}
