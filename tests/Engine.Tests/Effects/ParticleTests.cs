/*
 * Checks how particle effects start, fade and end, how the budget limits them, and that they leave
 * the game's dice alone. The host is created before each test and disposed after it; Add needs it,
 * since it puts the effect into Scenes.Current, where it starts to play at once.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ParticleTests : IDisposable
{
    private readonly Host host = new(new HostOptions());

    public void Dispose() => host.Dispose();

    [Fact]
    public void Effect_plays_when_enabled_and_returns_to_its_pool()
    {
        host.Templates.Add("Flash", () => new SceneObject { Components = [new Particles(Spark(4)) { EndsObject = true }] }, isReused: true);

        for (int i = 0; i < 3; i++)
        {
            SceneObject flash = host.Copies.Take("Flash");
            flash.SetActive(true);
            Assert.Equal(4, host.Particles.Alive);

            // Longer than the 0.3 seconds a spark lives, so the effect is over and EndsObject has
            // disabled the object. That returns it to the pool, which is why three rounds leave
            // one free copy.
            host.Run(0.5f);
            Assert.False(flash.IsActive);
            Assert.Equal(0, host.Particles.Alive);
        }

        Assert.Equal(1, host.Copies.CountFree("Flash"));
    }

    [Fact]
    public void Stopping_a_looping_effect_lets_particles_fade_and_disabling_removes_them()
    {
        Particles smoke = Add(new Particles(new ParticleLayer("smoke") { Rate = 50, Life = 0.2f }));
        host.Run(1);
        // 50 particles a second that live 0.2 seconds make about 10 at a time; the range allows
        // for where the frames fall.
        Assert.InRange(host.Particles.Alive, 8, 12);

        smoke.Stop();
        host.Frame();
        // Stop ends only the supply: the effect counts as playing until its last particle has
        // died, at most 0.2 seconds later.
        Assert.True(smoke.IsPlaying);
        host.Run(0.25f);
        Assert.False(smoke.IsPlaying);

        smoke.Play();
        host.Run(0.2f);
        smoke.Object.SetActive(false);
        Assert.Equal(0, host.Particles.Alive);
    }

    [Fact]
    public void Particle_budget_drops_sparks_but_keeps_vital_layers()
    {
        Add(new Particles(Spark(ParticleBudget.MOST)));
        Add(new Particles(Spark(20)));
        Assert.Equal(ParticleBudget.MOST, host.Particles.Alive);

        // The budget is already full, and the 20 sparks before were dropped, so a vital particle
        // goes beyond it.
        Add(new Particles(Spark(1) with { IsVital = true }));
        Assert.Equal(ParticleBudget.MOST + 1, host.Particles.Alive);
    }

    [Fact]
    public void Effects_do_not_change_the_random_sequence_of_the_game()
    {
        Add(new Particles(Spark(30) with { Speed = (1, 5) }));
        using Host other = new(new HostOptions());
        // Drawn after the second host was created, which has shown no effects. The first host has
        // given 30 sparks speeds between 1 and 5; equal numbers mean that this took nothing from
        // its dice.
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
