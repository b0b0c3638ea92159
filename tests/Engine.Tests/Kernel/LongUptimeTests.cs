using System.Numerics;

namespace Engine.Tests;

/// <summary>Pictures still move in every frame after the game was left open for a week.</summary>
public sealed class LongUptimeTests : IDisposable
{
    private const float Week = 7 * 24 * 3600;
    private const int FramesPerSecond = 144;

    private readonly Host host = new(new HostOptions());

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(0.5, 2, 0.5)]
    [InlineData(Week + 0.5, 2, 0.5)]
    [InlineData(-0.5, 2, 1.5)]
    public void Time_within_a_period_is_exact_and_never_negative(double time, double period, float expected) =>
        Assert.Equal(expected, time.Within(period));

    [Fact]
    public void A_habit_goes_on()
    {
        Figure figure = Doll.CreateWithHabit(Clip.Cycle("wave", 1).Turn("arm", (0, 0), (0.5f, 90)));
        figure.Advance(Week);

        Assert.Equal(FramesPerSecond / 4, Enumerable.Range(0, FramesPerSecond / 4).Select(_ => Step(figure)).Distinct().Count());

        static Vector2 Step(Figure figure)
        {
            figure.Advance(1f / FramesPerSecond);
            return figure.PlaceOf("muzzle", Matrix3x2.Identity, 0.01f).Position;
        }
    }

    [Fact]
    public void An_endless_effect_goes_on()
    {
        Scenes.Current.Add(new SceneObject { Components = [new Particles(new ParticleLayer("smoke") { Rate = 50, Life = 0.2f })] });
        GameTime.TIME_SCALE = 10_000;
        host.Run(Week / GameTime.TIME_SCALE);
        GameTime.TIME_SCALE = 1;

        for (int frame = 0; frame < FramesPerSecond; frame++)
            host.Frame(1.0 / FramesPerSecond);

        Assert.InRange(host.Particles.Alive, 8, 12);
    }
}
