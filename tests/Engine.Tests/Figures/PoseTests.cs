using System.Numerics;

namespace Engine.Tests;

public sealed class PoseTests : IDisposable
{
    private readonly Host host = new(new HostOptions());

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("body", 0, 0.5f)]
    [InlineData("arm", 0.5f, 0.5f)]
    [InlineData("muzzle", 0.5f, -0.5f)]
    public void Bones_rotate_with_their_parents(string point, float x, float y)
    {
        Figure figure = Doll.Create(Clip.Once("fall", 1).Turn("body", (0, 90)).Turn("arm", (0, 0)));
        figure.Play(0, "fall");
        figure.Advance(1);

        AssertAt(new Vector2(x, y), figure, point);
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(90, 0, 2)]
    [InlineData(-90, 0, 0)]
    public void Aim_is_exact_regardless_of_the_body_pose(float angle, float x, float y)
    {
        Figure figure = Doll.Create(Clip.Cycle("lean", 1).Turn("body", (0, 30)));
        figure.Play(0, "lean", loops: true);
        figure.AimAngle = angle;
        figure.Advance(1);
        figure.Advance(1);

        Vector2 shoulder = figure.PlaceOf("arm", Matrix3x2.Identity, 0.01f);
        AssertAt(new Vector2(x, y) - Vector2.UnitY + shoulder, figure, "muzzle");
    }

    [Fact]
    public void Clips_cross_fade_without_a_jump()
    {
        Figure figure = Doll.Create(
            Clip.Cycle("low", 1).Turn("arm", (0, 0)),
            Clip.Cycle("high", 1).Turn("arm", (0, -90)).MixedOver(0.2f));
        figure.Play(0, "low", loops: true);
        figure.Advance(0.5f);
        figure.Play(0, "high", loops: true);

        float[] heights = [.. Enumerable.Range(0, 12).Select(_ => Step(figure))];
        Assert.Equal(1, heights[0], 0.05f);
        Assert.Equal(2, heights[^1], 0.001f);
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, -0.001f, 0.2f));

        static float Step(Figure figure)
        {
            figure.Advance(0.02f);
            return figure.PlaceOf("muzzle", Matrix3x2.Identity, 0.01f).Position.Y;
        }
    }

    [Theory]
    [InlineData(360, 0, 1, 1)]
    [InlineData(270, 270, -0.5, 1.5)]
    [InlineData(-90, 270, -0.5, 1.5)]
    public void A_bone_goes_the_shorter_way_to_the_next_clip(float from, float to, float x, float y)
    {
        Figure figure = Doll.Create(Clip.Once("turn", 1).Turn("body", (0, 0), (1, from)), Clip.Cycle("next", 1).Turn("body", (0, to)).MixedOver(0.2f));
        figure.Play(0, "turn");
        figure.Advance(1);
        figure.Play(0, "next", loops: true);
        figure.Advance(0.1f);
        AssertAt(new Vector2(x, y), figure, "muzzle");
    }

    [Fact]
    public void A_clip_that_is_played_again_without_a_fade_goes_on()
    {
        Figure figure = Doll.Create(Clip.Once("turn", 1).Turn("body", (0, 0), (1, 360, Pace.Even)));
        figure.Play(0, "turn");
        figure.Advance(0.7f);
        ClipEntry rest = figure.Play(0, "turn");
        (rest.Time, rest.Mix) = (0.7f, 0);
        figure.Advance(0.05f);
        AssertAt(new Vector2(-0.5f, 1.5f), figure, "muzzle");
    }

    private static void AssertAt(Vector2 expected, Figure figure, string point)
    {
        Vector2 place = figure.PlaceOf(point, Matrix3x2.Identity, 0.01f);
        Assert.True((expected - place).Length() < 0.001f, $"{point} is at {place}, not at {expected}.");
    }
}
