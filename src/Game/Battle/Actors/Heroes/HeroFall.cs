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

    /// <summary>A point would slip through between two blocks.</summary>
    private static readonly Vector2 ProbeSize = new(0.02f);

    /// <summary>A little narrower than the body, so that a wall beside it does not count as ground.</summary>
    private static readonly Vector2 FeetSize = new(0.66f, 0.1f);

    /// <summary>
    /// Turns the hero round if the other side has more room, and pushes the body away from an edge or a wall. A body that already slides,
    /// as the deadly blow has pushed it, stops in time.
    /// </summary>
    public static void MakeRoom(Character hero)
    {
        Body body = hero.GetBody();

        // From the feet, since a platform may begin beside the hero's middle. They may stand half beyond an edge.
        Vector2 feet = hero.Position + new Vector2(0, ProbeHeight);
        if (Physics.BoxCast(feet, body.IsGrounded ? FeetSize : ProbeSize, -Vector2.UnitY * DeepestFall, Layers.Solid) is not { } ground)
            return;

        float slide = body.Velocity.X / body.Drag;
        float reach = Behind + MathF.Abs(slide);
        int facing = hero.GetFacingDirection();
        float aside = facing * (ground.Point.X - feet.X);
        float behind = RoomAt(ground.Point, -facing, reach + aside) - aside;
        float ahead = RoomAt(ground.Point, facing, reach - aside) + aside;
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
        while (room < free && Physics.BoxCast(start + new Vector2(side * (room + ProbeStep), 0), ProbeSize, new Vector2(0, -2 * ProbeHeight), Layers.Solid) != null)
            room += ProbeStep;
        return Math.Min(room, free);
    }
}
