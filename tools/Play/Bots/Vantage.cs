using System.Numerics;
using Game.Battle;
using Game.Core;

namespace Play;

/// <summary>Finds places from which the hero's gun hits an enemy.</summary>
internal static class Vantage
{
    /// <summary>A little less than the view shows to one side.</summary>
    private const float LongestShot = 8;

    private const float FarthestCover = 9;
    private const float LowestLedge = 2;
    private const float ClimbCost = 2;
    private const float CrowdingCost = 2;
    private const float BossCrowdingCost = 8;

    /// <summary>A shot up or down at a walker lasts only until the walker passes behind an edge.</summary>
    private const float OtherStoreyCost = 12;

    /// <summary>Shots leave lower than the hero looks, and a gun that points down hits the edge of the ledge underfoot.</summary>
    private static readonly Vector2 Muzzle = new(0, 0.2f);

    /// <summary>From the muzzle to just above the hero's head.</summary>
    private static readonly Vector2 HeadRoom = new(0, 1.5f);

    public static float ReachOf(ActorBase hero) => MathF.Min(hero.WeaponHandler?.CurrentWeapon?.GetRange() ?? LongestShot, LongestShot);

    public static bool IsClear(Vector2 feet, Vector2 target) => Physics.Ray(feet + Muzzle, target - feet - Muzzle, Layers.Ground) == null;

    /// <summary>Where the hero can stand during a fight. The way past a barrier opens only afterwards.</summary>
    public static IEnumerable<Vector2> Places(Map map)
    {
        int barrier = map.Layout.CellsOf(ERoomObject.Barrier).Select(static cell => cell.X).DefaultIfEmpty(int.MaxValue).Min();
        return map.Routes.Places.Where(place => place.X < barrier).Select(map.Layout.FootOf);
    }

    /// <summary>The nearest place at which a wall hides the whole hero from a point; null if there is none within a few steps.</summary>
    public static Vector2? FindCover(Map map, ActorBase hero, Vector2 from) => Places(map)
        .Where(place => Vector2.Distance(place, hero.Position) < FarthestCover && !IsClear(place, from) && !IsClear(place + HeadRoom, from))
        .OrderBy(place => Vector2.Distance(place, hero.Position))
        .Cast<Vector2?>()
        .FirstOrDefault();

    /// <summary>The nearest place well above the floor that is no edge of its ledge; null if the room has none.</summary>
    public static Vector2? FindLedge(Map map, ActorBase hero) => Places(map)
        .Where(static place => place.Y >= LowestLedge && IsAboveLedge(place - Vector2.UnitX) && IsAboveLedge(place + Vector2.UnitX))
        .OrderBy(place => Vector2.Distance(place, hero.Position))
        .Cast<Vector2?>()
        .FirstOrDefault();

    /// <summary>The nearest place with a clear shot that is not closer to any enemy than the bot likes; null if no place has a shot.</summary>
    public static Vector2? Find(Map map, ActorBase hero, IReadOnlyList<ActorBase> enemies, float keptDistance)
    {
        float reach = ReachOf(hero);
        Vector2? best = null;
        float least = float.PositiveInfinity;

        foreach (Vector2 place in Places(map))
        {
            Vector2 offset = Vector2.Abs(place - hero.Position);
            float crowding = enemies.Max(enemy =>
                MathF.Max(keptDistance - Vector2.Distance(place, enemy.Position), 0) * (enemy is EnemyBoss ? BossCrowdingCost : CrowdingCost));
            float cost = offset.X + offset.Y * ClimbCost + crowding;
            for (int i = 0; i < enemies.Count && cost < least; i++)
            {
                ActorBase enemy = enemies[i];
                float total = cost + (enemy.GetBody().IsGrounded && MathF.Abs(enemy.Position.Y - place.Y) > 0.5f ? OtherStoreyCost : 0);
                if (total < least && Vector2.Distance(place, enemy.GetMidPos()) < reach && IsClear(place, enemy.GetMidPos()))
                    (best, least) = (place, total);
            }
        }

        return best;
    }

    private static bool IsAboveLedge(Vector2 place) => Physics.Ray(place + Muzzle, -Vector2.UnitY, Layers.Solid) != null;
}
