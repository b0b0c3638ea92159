/*
 * Covers the grid, random placement, ballistics, small number formats and weighted draws. Pure
 * calculations are called directly, while tests that draw random numbers or query colliders first
 * create a Host. Where the outcome is random, the tests check ranges or repeat the draw many times
 * instead of expecting one value.
 */
using System.Numerics;
using Game.Core;

namespace Game.Tests;

public sealed class GeometryTests
{
    [Fact]
    public void Grid_converts_between_cells_and_world_positions()
    {
        GridBase<Node<string>> grid = new(3, 2, 2, new Vector2(10, 0), () => new Node<string>());
        Node node = grid.GetNode(1, 1)!;

        // The id counts along the rows: 1 * 3 + 1 = 4. The world position is the cell's lower
        // corner, origin (10, 0) plus (1, 1) times the cell size 2.
        Assert.Equal((4, (1, 1), new Vector2(12, 2)), (node._id, node.PositionNode, node.PositionWorldSpace));
        Assert.Same(node, grid.GetNode(new Vector2(13.9f, 3.9f)));
        Assert.All(new[] { (-1, 1), (3, 0), (0, 2), (0, -1) }, cell => Assert.Null(grid.GetNode(cell.Item1, cell.Item2)));
        // x = 9.9 lies just left of the origin and must not be cut to column 0. x = 16 is the far
        // edge, 10 + 3 * 2, and is already outside.
        Assert.All(new[] { new Vector2(9.9f, 1), new Vector2(16, 1) }, place => Assert.Null(grid.GetNode(place)));
    }

    [Fact]
    public void Random_points_stay_in_their_area_and_searches_end()
    {
        using Host host = new();
        Bound2D box = new(0, 10, 5, 6, XOffset: 4);
        Assert.Equal(7, box.CenterX);

        // All of the room is ground.
        Scenes.Current.Add(new SceneObject { Layer = LayerId.Ground, Components = [new BoxCollider { Size = new Vector2(100) }] });

        for (int i = 0; i < 100; i++)
            Assert.True(box.Contains(box.RandomPointInBound2D()));

        Assert.Equal(2, GameUtility.GetRandomPositionByRaycast(Vector2.Zero, 2).Length(), 0.001f);
        // The collider covers the whole area, so no free point exists, yet the search must end and
        // return the five points asked for. The next call does the same with a distance far larger
        // than its area.
        Assert.Equal(5, GameUtility.GetRandomPositionWithoutOverlapping(Vector2.Zero, new Vector2(9), 1, 5, Layers.Ground).Count);
        Assert.Equal(5, GameUtility.GetRandomPositionWithoutOverlapping(Vector2.Zero, new Vector2(1), 9, 5).Count);
    }

    [Fact]
    public void A_throw_lands_on_its_target()
    {
        using Host host = new();
        Vector2 speed = GameUtility.CalcBallisticVelocityVector(new Vector2(6, 1), new Vector2(0, 3), 60, 2);
        // The throw goes 6 to the left at constant speed, which gives the flight time used for the
        // height below.
        float time = -6 / speed.X;

        Assert.True(speed.X < 0);
        // The height gained is 3 - 1 = 2. The usual half is missing before 9.81 because the last
        // argument, 2, doubles gravity.
        Assert.Equal(2, speed.Y * time - 9.81f * time * time, 0.01f);
        // At 10 degrees the line of the throw rises only about 0.18 over a distance of 1, so it
        // cannot reach a height of 9. The result is then a speed of length 22.
        Assert.Equal(22, GameUtility.CalcBallisticVelocityVector(default, new Vector2(1, 9), 10, 1).Length(), 0.01f);
        Assert.True(GameUtility.LaunchAngle(10, 5, 0, 9.81f, out float high, out float low));
        Assert.Equal(10, GameUtility.LaunchSpeed(5, 0, 9.81f, low), 0.01f);
        // Four steps end at index 4, where the arc is back at its starting height.
        Assert.Equal(0, GameUtility.ProjectileArcPoints(4, 10, 5, 9.81f, high)[4].Y, 0.01f);
    }

    [Fact]
    public void Ids_ranks_and_prices_are_formatted()
    {
        // The zeros are chosen by the value and not by the text length, hence 00-5 for -5.
        Assert.Equal(["007", "042", "123", "00-5"], new[] { 7, 42, 123, -5 }.Select(GameUtility.GetId));
        Assert.Equal(["1st", "3rd", "4th", "22th"], new[] { 1, 3, 4, 22 }.Select(GameUtility.GetPlace));
        Assert.Equal(["999", "1K", "1.9K", "15.9K"], new[] { 999, 1000, 1999, 15999 }.Select(GameUtility.MinimizePrice));
        // The second argument counts the further multiplications by the base: Pow(2, 3) is 2 * 2 *
        // 2 * 2 = 16, and 0 gives the base itself.
        Assert.Equal((3, 9, 16), (GameUtility.Pow(3, 0), GameUtility.Pow(3, 1), GameUtility.Pow(2, 3)));
    }

    [Fact]
    public void Draws_follow_their_weights()
    {
        using Host host = new();
        int[] counts = new int[4];

        for (int i = 0; i < 3000; i++)
            counts[Dice.RandomIndexWeighted([0, 5f, -3, 10])]++;

        // Zero and negative weights are never drawn. The negative one does not reduce the total
        // either: index 3 is expected 3000 * 10 / 15 = 2000 times, with room for chance.
        Assert.Equal((0, 0), (counts[0], counts[2]));
        Assert.InRange(counts[3], 1850, 2150);
        // Without any positive weight the answer is index 0. Asking for more items than exist
        // gives each once, and excluding all of them gives the default value.
        Assert.Equal(0, Dice.RandomIndexWeighted([0, 0f]));
        Assert.Equal([1, 2, 3], Dice.RandomIdentity([1, 2, 3], 9).Order());
        Assert.Equal(0, new List<int> { 1, 2 }.Random([1, 2]));
    }
}
