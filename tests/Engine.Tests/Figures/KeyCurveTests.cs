namespace Engine.Tests;

public sealed class KeyCurveTests
{
    [Theory]
    [InlineData(Pace.Smooth, 5)]
    [InlineData(Pace.Even, 5)]
    [InlineData(Pace.Rush, 1.25f)]
    [InlineData(Pace.Brake, 8.75f)]
    [InlineData(Pace.Jump, 0)]
    public void Pace_sets_the_interpolation_to_a_key(Pace pace, float half)
    {
        var curve = new KeyCurve([(0, 0), (2, 10, pace)]);

        Assert.Equal(half, curve.At(1), 0.001f);
        Assert.Equal(10, curve.At(2), 0.001f);
        Assert.Equal(10, curve.At(9), 0.001f);
    }

    [Fact]
    public void Looping_curve_is_continuous_and_does_not_overshoot()
    {
        var curve = new KeyCurve([(0.1f, -3), (0.3f, 4), (0.6f, 4.5f), (0.8f, 0)], period: 1);

        for (float time = 0; time < 1; time += 0.01f)
        {
            Assert.InRange(curve.At(time), -3.001f, 4.501f);
            Assert.InRange(MathF.Abs(curve.At((time + 0.01f) % 1) - curve.At(time)), 0, 0.7f);
        }
    }
}
