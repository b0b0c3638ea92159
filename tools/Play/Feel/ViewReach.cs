using System.Numerics;
using Game.Battle;

namespace Play;

/// <summary>What a double jump from the high places of a map does to the hero's place in the view.</summary>
/// <param name="SecondsOutside">How long no part of the hero was in view, at worst.</param>
/// <param name="SecondsHalfOutside">How long the hero's middle was out of view.</param>
public sealed record ViewReach(string Map, double SecondsOutside, double SecondsHalfOutside)
{
    private const float Height = 1.9f;

    public static ViewReach Measure(string map, Vector2? window = null, int jumps = 2)
    {
        using EmptyRoom room = new(map, window);
        int outside = 0;
        int half = 0;
        foreach (Vector2 place in room.Heights)
        {
            int outsideHere = 0;
            int halfHere = 0;
            room.StandAt(place);
            room.Jump(jumps, () =>
            {
                Bounds view = Camera.Main.DrawnArea;
                float feet = room.Hero.Position.Y;
                outsideHere += feet > view.Top || feet + Height < view.Bottom ? 1 : 0;
                halfHere += feet + Height / 2 > view.Top || feet + Height / 2 < view.Bottom ? 1 : 0;
            });
            (outside, half) = (Math.Max(outside, outsideHere), Math.Max(half, halfHere));
        }

        return new ViewReach(map, outside * TimeKeeper.Step, half * TimeKeeper.Step);
    }
}
