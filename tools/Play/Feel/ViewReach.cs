using System.Numerics;
using Game.Battle;

namespace Play;

/// <summary>What a double jump from the high places of a map does to the hero's place in the view.</summary>
/// <param name="SecondsOutside">How long no part of the hero was in view, at worst.</param>
/// <param name="SecondsCut">How long any part was out of view.</param>
public sealed record ViewReach(string Map, double SecondsOutside, double SecondsCut)
{
    /// <summary>In a jump, from the soles to the tips of the ears.</summary>
    private const float Height = 2.2f;

    public static ViewReach Measure(string map, Vector2? window = null, int jumps = 2)
    {
        using EmptyRoom room = new(map, window);
        int outside = 0;
        int cut = 0;
        foreach (Vector2 place in room.Heights)
        {
            int outsideHere = 0;
            int cutHere = 0;
            room.StandAt(place);
            room.Jump(jumps, () =>
            {
                Bounds view = Camera.Main.DrawnArea;
                float feet = room.Hero.Object.DrawPosition.Y;
                outsideHere += feet > view.Top || feet + Height < view.Bottom ? 1 : 0;
                cutHere += feet + Height > view.Top || feet < view.Bottom ? 1 : 0;
            });
            (outside, cut) = (Math.Max(outside, outsideHere), Math.Max(cut, cutHere));
        }

        return new ViewReach(map, outside * TimeKeeper.Step, cut * TimeKeeper.Step);
    }
}
