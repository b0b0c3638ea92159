using System.Numerics;
using Engine;
using Game.App;
using Game.Battle;
using Game.Data;
using Viewer;

namespace Game.Tests;

public sealed class ReplayTests
{
    private static readonly Key[] Keys = [Key.A, Key.D, Key.Space, Key.S, Key.J];

    [Fact]
    public void Sixty_four_battles_side_by_side_end_as_their_recordings_say() => Parallel.For(0, 32, seed =>
    {
        string recording;
        Ending played;
        using (Host host = Open(seed))
        {
            InputRecording written = InputRecording.Of(host);
            PlayAtRandom(host, seed);
            recording = written.ToString();
            played = Ending.Now;
        }

        using Host again = Open(seed);
        InputRecording.Parse(recording).Replay(again);
        Assert.Equal(played, Ending.Now);
    });

    private static Host Open(int seed)
    {
        Host host = Startup.Start(new HostOptions { Seed = (ulong)seed });
        RangeController.Register(host.Templates);
        GameController range = Scenes.Current.Add(host.Templates.Create(RangeController.Address)).Get<GameController>();
        host.Frame();
        range.Run(range.Initialize());
        return host;
    }

    private static void PlayAtRandom(Host host, int seed)
    {
        RandomSource player = new((ulong)seed);
        for (int frame = 0; frame < 400; frame++)
        {
            if (player.Chance(0.1f))
                host.Input.Report(new InputEvent(player.Chance(0.6f) ? InputKind.KeyDown : InputKind.KeyUp, (int)player.Pick(Keys)));

            host.Frame(player.Range(0.005f, 0.04f));
        }
    }

    /// <summary>The next throw of the dice tells whether as many were thrown before.</summary>
    private sealed record Ending(Vector2 Hero, double Time, float NextThrow)
    {
        public static Ending Now => new(GameController.Instance!.GetMainActor()!.Position, Clock.Now, Dice.Value);
    }
}
