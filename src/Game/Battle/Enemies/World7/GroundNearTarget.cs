using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Where the bosses of Cinder Forge call their summons.</summary>
internal static class GroundNearTarget
{
    private const float RayLength = 999;

    /// <summary>A spawn point lies on its floor, so the ray starts just above it.</summary>
    private const float Lift = 0.1f;

    /// <summary>The ground below the spawn point that is nearest to the boss's target; null without a target or without spawn points.</summary>
    public static Vector2? Find(ActorBase boss, int ground)
    {
        if (boss.FindClosestTarget() is not { } target
            || GameController.Instance?.GetLevelBuilder()?.GetNpcSpawns()?.GetSpawnPointNearest(target.GetPosition()) is not { } point)
            return null;

        return Physics.Ray(point.Position + Vector2.UnitY * Lift, -Vector2.UnitY * RayLength, ground)?.Point ?? point.Position;
    }

    /// <summary>With no point but the boss's own, every summon would rise inside the boss.</summary>
    public static string? FindMissing(MapLayout map) => map.Points.All(static point => point.Id == ESpawnPoint.P10) ? "a spawn point for summons" : null;
}
