using System.Numerics;
using Game.Data;

namespace Game.Battle;

internal static class RoomPoints
{
    /// <summary>A spawn point of the present room. In a room without it, such as the shooting range, the middle of the caster.</summary>
    public static Vector2 Find(ESpawnPoint id, ActorBase caster) =>
        GameController.Instance?.GetLevelBuilder()?.CurrentMap?.GetPoint(id)?.Position ?? caster.GetMidPos();
}
