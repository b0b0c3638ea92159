using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Makes room for a dying hero, who falls on the back: at an edge the hero would lie on air, and beside a wall in it.</summary>
internal static class HeroFall
{
    /// <summary>How far a lying hero reaches behind the point between the feet.</summary>
    private const float Behind = 1.7f;

    /// <summary>How far the gun reaches beyond the feet.</summary>
    private const float Ahead = 0.9f;

    private const float DeepestFall = 100;
    private const float ProbeHeight = 0.3f;
    private const float ProbeStep = 0.1f;

    /// <summary>
    /// Turns the hero round if the other side has more room, and pushes the body away from an edge or a wall. A body that already slides,
    /// as the deadly blow has pushed it, stops in time.
    /// </summary>
    public static void MakeRoom(Character hero)
    {
        if (Physics.Ray(hero.GetMidPos(), -Vector2.UnitY * DeepestFall, Layers.Solid) is not { } ground)
            return;

        Body body = hero.GetBody();
        float slide = body.Velocity.X / body.Drag;
        float reach = Behind + MathF.Abs(slide);
        int facing = hero.GetFacingDirection();
        float behind = RoomAt(ground.Point, -facing, reach);
        float ahead = RoomAt(ground.Point, facing, reach);
        if (behind < Behind && ahead > behind)
        {
            hero.SetLookDirection(0, 0);
            hero.SetFacing(-facing);
            (facing, behind, ahead) = (-facing, ahead, behind);
        }

        float least = Behind - behind;
        float most = ahead - Ahead;
        float way = least > most ? (least + most) / 2 : Math.Clamp(facing * slide, least, most);
        body.Velocity = body.Velocity with { X = facing * way * body.Drag };
    }

    /// <summary>How far the ground goes on to one side, up to the next wall or closed door.</summary>
    private static float RoomAt(Vector2 ground, int side, float reach)
    {
        Vector2 start = ground + new Vector2(0, ProbeHeight);
        float free = Physics.Ray(start, new Vector2(side * reach, 0), Layers.Ground | Layers.Barrier)?.Distance ?? reach;
        float room = 0;
        while (room < free && Physics.Ray(start + new Vector2(side * (room + ProbeStep), 0), new Vector2(0, -2 * ProbeHeight), Layers.Solid) != null)
            room += ProbeStep;
        return Math.Min(room, free);
    }
}
