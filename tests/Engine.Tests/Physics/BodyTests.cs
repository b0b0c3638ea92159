/*
 * Checks how a body moves against solid ground, thin walls, one-way platforms and moving lifts.
 * The tests build a small scene through World, let the shared host run for some frames or seconds,
 * and compare the body's position with one worked out by hand. The scene has to be given time to
 * settle before a test relies on the body standing.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class BodyTests : IDisposable
{
    private readonly Host host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(3)]
    [InlineData(-7.3f)]
    [InlineData(25)]
    public void Walking_body_does_not_get_stuck_between_tiles(float speed)
    {
        // The tiles reach from -60.5 to 60.5, enough for the fastest case, which ends at 0.3 + 25
        // * 2 = 50.3.
        for (int tile = -60; tile <= 60; tile++)
            World.Solid(tile, -0.5f, 1, 1);

        Body walker = World.Walker(0.3f, 0.5f);
        host.Run(1);
        Assert.Equal(0, walker.Position.Y, 0.001f);

        for (int step = 0; step < 100; step++)
        {
            // Only x is replaced, so whatever the mover does with the vertical speed is kept.
            walker.Velocity = walker.Velocity with { X = speed };
            host.Frame();
            Assert.True(walker.IsGrounded && !walker.IsBlockedLeft && !walker.IsBlockedRight, $"step {step} at {walker.Position}");
        }

        // A hundred frames of 0.02 s make 2 s, hence speed * 2.
        Assert.Equal(0.3f + speed * 2, walker.Position.X, 0.01f);
        Assert.Equal(0, walker.Position.Y, 0.001f);
    }

    [Fact]
    public void Thin_wall_stops_a_fast_body_and_reports_the_impact()
    {
        World.Solid(5, 0, 0.05f, 20);
        Body body = World.Walker(0, 0);
        body.GravityFactor = 0;
        // At 200 the body covers 4 units in a frame of 0.02 s, 80 times the thickness of the wall,
        // so checking its end position alone would miss the wall.
        body.Velocity = new Vector2(200, 0);

        host.Run(0.2);

        // The wall's left face is at 5 - 0.025 and the body is 0.5 wide on either side of its
        // position, so it rests at 4.475.
        Assert.Equal(5 - 0.025f - 0.5f, body.Position.X, 0.001f);
        Assert.Equal(Vector2.Zero, body.Velocity);

        // The impact has taken all speed away, so a fresh push is needed to see which side is
        // blocked.
        body.Velocity = new Vector2(1, 0);
        host.Frame();
        Assert.True(body.IsBlockedRight && !body.IsBlockedLeft);
    }

    [Fact]
    public void A_platform_stops_only_falling_bodies_and_can_be_dropped_through()
    {
        World.Solid(0, -0.5f, 20, 1);
        // The two platforms meet at x = 0, right above the hero, so he lands on both. The one
        // added first is expected as his ground, and a drop has to let him through both.
        Collider platform = World.Solid(-2, 2.9f, 4, 0.2f, isOneWay: true).Get<Collider>();
        World.Solid(2, 2.9f, 4, 0.2f, isOneWay: true);
        Body hero = World.Walker(0, 0);
        host.Run(0.1);

        // High enough to get the feet above the platform.
        hero.AddImpulse(new Vector2(0, MathF.Sqrt(2 * 9.81f * 4)));
        Assert.True(host.RunUntil(() => hero.Position.Y > 3.5f, atMost: 2), "the platform stopped him on his way up");
        host.Run(1.5);
        // The platform is centred at 2.9 and 0.2 high, which puts its top at 3.
        Assert.Equal(3, hero.Position.Y, 0.001f);
        Assert.Same(platform, hero.Ground);

        Assert.True(hero.Drop(0.4f));
        host.Run(1.5);
        Assert.Equal(0, hero.Position.Y, 0.001f);
        Assert.False(hero.Drop(0.4f), "the ground is no platform");
    }

    [Fact]
    public void A_moving_platform_carries_the_body_on_it()
    {
        SceneObject lift = World.Solid(0, -0.1f, 4, 0.2f, isOneWay: true);
        Body engine = lift.Add(new Body { Kind = BodyKind.Kinematic });
        Body rider = World.Walker(0.5f, 0.01f);
        host.Run(0.2);

        // In one second the lift goes 2 to the right and 1.5 up, and the rider must go from (0.5,
        // 0) to (2.5, 1.5) without a speed of his own.
        engine.Velocity = new Vector2(2, 1.5f);
        host.Run(1);
        Assert.Equal(2.5f, rider.Position.X, 0.05f);
        Assert.Equal(1.5f, rider.Position.Y, 0.05f);

        engine.Velocity = new Vector2(0, -1.5f);
        host.Run(1);
        Assert.Equal(0, rider.Position.Y, 0.05f);
    }

    [Fact]
    public void A_body_placed_inside_the_ground_is_pushed_out()
    {
        World.Solid(0, -0.5f, 20, 1);
        Body body = World.Walker(0, -0.3f);

        host.Frame();

        Assert.Equal(0, body.Position.Y, 0.01f);
    }

    [Fact]
    public void A_ball_bounces_ever_lower_and_reports_its_impacts()
    {
        World.Solid(0, -0.5f, 20, 1);
        Body ball = World.Walker(0, 4);
        ball.Bounce = 0.5f;
        ImpactRecorder impacts = ball.Object.Add(new ImpactRecorder());

        host.Run(5);

        Assert.Equal(0, ball.Position.Y, 0.001f);
        // A fall from height 4 ends at the root of 2 * 9.81 * 4, about 8.86. With a bounce of 0.5
        // the next impacts come at about 4.43, 2.2 and 1.1.
        Assert.Equal(MathF.Sqrt(2 * 9.81f * 4), impacts.Speeds[0], 0.3f);
        Assert.Equal(impacts.Speeds[0] / 2, impacts.Speeds[1], 0.3f);
        // The upper bound makes sure that the bouncing comes to an end instead of going on in ever
        // smaller hops.
        Assert.InRange(impacts.Speeds.Count, 4, 8);
    }

    private sealed class ImpactRecorder : Component, IImpactListener
    {
        public List<float> Speeds { get; } = [];

        public void OnImpact(Collider other, Vector2 normal, float speed) => Speeds.Add(speed);
    }
}
