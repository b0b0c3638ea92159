using System.Numerics;

namespace Engine.Tests;

public sealed class ParticleTests : IDisposable
{
    private readonly Host host = new(new HostOptions());

    public void Dispose() => host.Dispose();

    [Fact]
    public void An_effect_plays_when_switched_on_and_gives_its_copy_back()
    {
        host.Templates.Add("Flash", () => new SceneObject { Components = [new Particles(Spark(4)) { EndsObject = true }] }, isReused: true);

        for (int i = 0; i < 3; i++)
        {
            SceneObject flash = host.Copies.Take("Flash");
            flash.SetActive(true);
            Assert.Equal(4, host.Particles.Alive);

            host.Run(0.5f);
            Assert.False(flash.IsActive);
            Assert.Equal(0, host.Particles.Alive);
        }

        Assert.Equal(1, host.Copies.CountFree("Flash"));
    }

    [Fact]
    public void An_endless_effect_ends_softly_when_stopped_and_at_once_when_switched_off()
    {
        Particles smoke = Add(new Particles(new ParticleLayer("smoke") { Rate = 50, Life = 0.2f }));
        host.Run(1);
        Assert.InRange(host.Particles.Alive, 8, 12);

        smoke.Stop();
        host.Frame();
        Assert.True(smoke.IsPlaying);
        host.Run(0.25f);
        Assert.False(smoke.IsPlaying);

        smoke.Play();
        host.Run(0.2f);
        smoke.Object.SetActive(false);
        Assert.Equal(0, host.Particles.Alive);
    }

    [Fact]
    public void A_full_screen_takes_no_more_sparks_but_still_shows_what_matters()
    {
        Add(new Particles(Spark(ParticleBudget.MOST)));
        Add(new Particles(Spark(20)));
        Assert.Equal(ParticleBudget.MOST, host.Particles.Alive);

        Add(new Particles(Spark(1) with { IsVital = true }));
        Assert.Equal(ParticleBudget.MOST + 1, host.Particles.Alive);
    }

    [Fact]
    public void What_is_only_seen_does_not_change_what_is_played()
    {
        Add(new Particles(Spark(30) with { Speed = (1, 5) }));
        using Host other = new(new HostOptions());
        float quiet = Dice.Value;

        Assert.Equal(quiet, host.Dice.Value);
    }

    private static ParticleLayer Spark(int count) => new("spark") { Count = count, Life = 0.3f };

    private static Particles Add(Particles particles)
    {
        Scenes.Current.Add(new SceneObject { Components = [particles] });
        return particles;
    }
}
