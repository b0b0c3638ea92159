/*
 * Checks casts, rays and overlap queries against box and line colliders whose edges are easy to
 * work out by hand. The tests place colliders through World and query at once, mostly without
 * running a frame. The lists hits and found are handed to the queries, which fill them with their
 * results.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class QueryTests : IDisposable
{
    private readonly Host host = new();
    private readonly List<Hit> hits = [];
    private readonly List<Collider> found = [];

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The target is a 2 x 2 box around the origin, so its sides are at -1 and 1. A ray that starts
    /// inside has distance 0 and a normal against its way. The circle of radius 0.5 at height 1.4
    /// meets the corner (-1, 1): it is 0.4 above it, so it touches 0.3 before it, at x = -1.3,
    /// after 1.7, with the normal (-0.3, 0.4) / 0.5.
    /// </summary>
    public static TheoryData<string, float, float, float, float, float, float, float> Casts => new()
    {
        // what is moved, from, way; then distance and normal
        { "ray", -3, 0, 10, 0, 2, -1, 0 },
        { "ray", 0, 5, 0, -10, 4, 0, 1 },
        { "ray", 0, 0, 0, 5, 0, 0, -1 },
        { "circle", -3, 0, 10, 0, 1.5f, -1, 0 },
        { "circle", -3, 1.4f, 10, 0, 1.7f, -0.6f, 0.8f },
        { "box", -3, 1.4f, 10, 0, 1.5f, -1, 0 },
        { "line", -3, 0, 10, 0, 7, -1, 0 },
    };

    [Theory]
    [MemberData(nameof(Casts))]
    public void Cast_shape_stops_at_the_side_of_a_collider(string what, float x, float y, float wayX, float wayY, float distance, float normalX, float normalY)
    {
        SceneObject target = World.Solid(0, 0, 2, 2);
        if (what == "line")
        {
            // The box would stop the ray at distance 2, before it gets to the line at x = 4.
            target.Get<Collider>().IsOn = false;
            target.Add(new LineCollider { From = new Vector2(4, -1), To = new Vector2(4, 1) });
        }

        Vector2 from = new(x, y);
        Vector2 path = new(wayX, wayY);
        Hit? hit = what switch
        {
            "circle" => Physics.CircleCast(from, 0.5f, path),
            "box" => Physics.BoxCast(from, Vector2.One, path),
            _ => Physics.Ray(from, path),
        };

        Assert.NotNull(hit);
        Assert.Equal(distance, hit.Value.Distance, 0.001f);
        Assert.Equal(normalX, hit.Value.Normal.X, 0.001f);
        Assert.Equal(normalY, hit.Value.Normal.Y, 0.001f);
    }

    /// <summary>
    /// In turn: the ray passes 0.01 above the box, ends at -1.1 just short of it, has no length,
    /// and runs exactly along the top edge, which does not count as a hit.
    /// </summary>
    [Theory]
    [InlineData(-3, 1.01f, 10, 0)]
    [InlineData(-3, 0, 1.9f, 0)]
    [InlineData(-3, 0, 0, 0)]
    [InlineData(-2, 1, 4, 0)]
    public void Ray_that_misses_or_only_grazes_a_collider_has_no_hit(float x, float y, float wayX, float wayY)
    {
        World.Solid(0, 0, 2, 2);
        Assert.Null(Physics.Ray(new Vector2(x, y), new Vector2(wayX, wayY)));
    }

    [Fact]
    public void Results_are_sorted_by_distance_then_by_age()
    {
        World.Solid(6, 0, 1, 1).Name = "far";
        World.Solid(3, 0, 1, 1).Name = "near";
        World.Solid(3, 0, 1, 1).Name = "near too";
        World.Solid(4, 0, 1, 1, layer: 3).Name = "other layer";

        // A mask has one bit for each layer, so 1 is layer 0 alone. The two boxes at x = 3 are
        // equally far away, and the one added first comes first.
        Physics.RayAll(Vector2.Zero, new Vector2(10, 0), hits, mask: 1);
        Assert.Equal(["near", "near too", "far"], hits.Select(hit => hit.Collider.Object.Name));

        Physics.OverlapCircle(Vector2.Zero, 10, found, mask: 1 << 3 | 1);
        Assert.Equal(["near", "near too", "other layer", "far"], found.Select(one => one.Object.Name));

        // A ray without a mask uses the default one, so it now passes the nearer boxes of layer 0.
        Physics.World.DefaultMask = 1 << 3;
        Assert.Equal("other layer", Physics.Ray(Vector2.Zero, new Vector2(10, 0))?.Collider.Object.Name);
    }

    /// <summary>
    /// From (1.9, 1.9) the corner (1, 1) is 0.9 * 1.414 = 1.27 away, more than the radius of 1,
    /// although the circle's bounding square does overlap the box.
    /// </summary>
    [Theory]
    [InlineData(1.9f, 1.9f, 0)]
    [InlineData(1.9f, 0, 1)]
    [InlineData(0.5f, 0.5f, 1)]
    public void Circle_overlap_is_exact_at_corners(float x, float y, int count)
    {
        World.Solid(0, 0, 2, 2);
        Assert.Equal(count, Physics.OverlapCircle(new Vector2(x, y), 1, found));
    }

    /// <summary>
    /// The beam reaches 0.75 to either side of the diagonal and the small box 0.35 towards it, 1.10
    /// together. A box at x = 2.2 is 1.56 from the diagonal and stays clear though it lies within
    /// the beam's bounding box; at 1.2 it is 0.85 away and is covered.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(2.2f, 0, 0)]
    [InlineData(1.2f, 0, 1)]
    public void Rotated_beam_overlaps_only_colliders_it_covers(float x, float y, int count)
    {
        World.Solid(x, y, 0.5f, 0.5f);
        Assert.Equal(count, Physics.OverlapLine(new Vector2(-3, -3), new Vector2(3, 3), 1.5f, found));
    }

    [Fact]
    public void Moved_collider_is_found_at_its_new_position_at_once()
    {
        SceneObject parent = Scenes.Current.Add(new SceneObject());
        SceneObject box = parent.Add(new SceneObject { Components = [new BoxCollider(1, 1) { Offset = new Vector2(1, 0) }] });
        host.Frame();

        parent.Position = new Vector2(10, 0);
        parent.FacesLeft = true;
        parent.LocalScale = new Vector2(2);

        // The offset of 1 is mirrored and doubled, so the box is now centred at 10 - 2 = 8 and
        // covers x from 7 to 9 and y from -1 to 1. No frame runs between the move and the query.
        Assert.Same(box, Physics.At(new Vector2(7.1f, 0.9f))?.Object);
        Assert.Null(Physics.At(new Vector2(1, 0)));
    }
}
