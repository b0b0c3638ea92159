/*
 * Measures how the camera's drawn area follows the hero through jumps, falls and drops, for
 * several window shapes. Each test puts him at a place in an empty room, lets frames pass and
 * compares the lower edge of the view from frame to frame. Two of the tests do so for every map
 * and list the maps that break the limit.
 */
using System.Numerics;
using Game.Battle;
using Play;

namespace Game.Tests.Flow;

public sealed class CameraTests
{
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 1080)]
    public void No_part_of_the_hero_leaves_the_view_in_a_double_jump_in_any_map(int width, int height) => Assert.Empty(
        MapFiles.Names.AsParallel().Select(map => ViewReach.Measure(map, new Vector2(width, height))).Where(static map => map.SecondsCut > 0));

    /// <summary>A view that is drawn between two fixed steps shakes if any part of it jumps at the step.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1920, 1200)]
    [InlineData(2560, 1080)]
    public void In_a_double_jump_the_view_is_never_faster_than_a_fall_in_any_map(int width, int height) => Assert.Empty(
        MapFiles.Names.AsParallel().Select(map => (Map: map, Speed: FastestView(map, new Vector2(width, height)))).Where(static view => view.Speed > 24));

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(2560, 1080)]
    public void The_view_rests_in_a_plain_jump_and_shows_the_landing_place_of_a_fall(int width, int height)
    {
        using EmptyRoom room = new("GateInMist", new Vector2(width, height));
        // The resting edge is the reference, and a single jump must not move it at all.
        float rest = Camera.Main.DrawnArea.Bottom;
        room.Jump(1, () => Assert.Equal(rest, Camera.Main.DrawnArea.Bottom));

        FallWatch falls = new();
        room.StandAt(room.Hero.Position with { Y = 0 });
        // Only windows wider than 2:1 get an allowance: 2560x1080 may miss half of the fall,
        // 1280x720 and 1024x768 none of it.
        room.Jump(2, () => falls.Watch(room.Hero));

        // A view that is lower than the jump shows the floor again in the second half of the fall.
        Assert.InRange(falls.BlindSteps, 0, width > 2 * height ? falls.Steps / 2 : 0);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 1080)]
    public void A_drop_to_the_next_storey_starts_and_stops_the_view_gently(int width, int height)
    {
        const int steps = 60;
        using EmptyRoom room = new("RopeBridges", new Vector2(width, height));
        room.StandAt(new Vector2(2, 6));
        room.Hero.MoveHandler!.Descend();

        float[] bottoms = [.. Enumerable.Range(0, steps).Select(_ =>
        {
            room.Host.Frame();
            return Camera.Main.DrawnArea.Bottom;
        })];
        // Sixty positions give 59 speeds in units per frame, and these give 58 changes of speed
        // for the last check.
        float[] speeds = [.. bottoms.Zip(bottoms.Skip(1), static (before, after) => after - before)];

        Assert.InRange(bottoms[^1] - bottoms[0], -3.2f, -2);
        // A sudden start or stop would show here as one large difference between neighbouring
        // speeds, even if the whole way is right.
        Assert.All(speeds.Zip(speeds.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, -0.2f, 0.2f));
    }

    /// <summary>
    /// The highest speed of the view's lower edge, up or down, in units per second, over double
    /// jumps from each of the room's heights.
    /// </summary>
    private static float FastestView(string map, Vector2 window)
    {
        // Four frames to a fixed step also sample the view between steps. A jerk that falls into
        // one frame is divided by the quarter of the time and so stands out four times as much.
        const double frame = TimeKeeper.Step / 4;
        using EmptyRoom room = new(map, window);
        float fastest = 0;
        foreach (Vector2 place in room.Heights)
        {
            room.StandAt(place);
            // A frame passes before the first measurement, so that moving the hero here is not
            // itself taken for speed.
            room.Host.Frame(frame);
            float before = Camera.Main.DrawnArea.Bottom;
            room.Jump(2, () =>
            {
                float bottom = Camera.Main.DrawnArea.Bottom;
                fastest = MathF.Max(fastest, MathF.Abs(bottom - before) / (float)frame);
                before = bottom;
            }, frame);
        }

        return fastest;
    }
}
