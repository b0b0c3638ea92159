using CsCheck;

namespace Engine.Tests.Kernel;

public sealed class OwnerTests
{
    private enum Act
    {
        Nothing,
        Stop,
        StopAndRestart,
        StopInsideAnother,
        StartAnother,
    }

    [Fact]
    public void No_flow_outlives_its_lifetime_even_if_it_ends_it_itself() =>
        Gen.Select(Gen.Bool, Gen.Select(Gen.Enum<Act>(), Gen.Int[0, 5]).Array[1, 8].Array[1, 4]).Sample((isGroup, plans) =>
        {
            using Host host = new();
            FlowGroup group = new();
            Walker walker = Scenes.Current.Add(new SceneObject()).Add(new Walker());
            Owner owner = isGroup ? group : walker;
            int lifetime = 0;
            int alive = 0;

            foreach ((Act, int)[] plan in plans)
                owner.Run(Flow(plan, 0));
            host.Run(2);
            Assert.Equal(0, alive);

            async Task Flow((Act Act, int Frames)[] plan, int from)
            {
                int own = lifetime;
                alive++;
                try
                {
                    for (int i = from; i < plan.Length; i++)
                    {
                        await owner.Wait(plan[i].Frames * TimeKeeper.Step);
                        Assert.True(own == lifetime, "A flow has survived the end of its lifetime.");
                        if (plan[i].Act == Act.StopInsideAnother)
                            await StopAfter(plan[i].Frames * TimeKeeper.Step);
                        if (plan[i].Act == Act.StartAnother)
                            owner.Run(Flow(plan, i + 1));
                        if (plan[i].Act is Act.Stop or Act.StopAndRestart)
                            Stop();
                        if (plan[i].Act == Act.StopAndRestart)
                            owner.Run(Flow(plan, i + 1));
                    }
                }
                finally
                {
                    alive--;
                }
            }

            async Task StopAfter(float seconds)
            {
                await owner.Wait(seconds);
                Stop();
            }

            void Stop()
            {
                lifetime++;
                group.Stop();
                walker.IsOn = false;
                walker.IsOn = true;
            }
        }, iter: 2000);

    [Fact]
    public void A_repeated_call_keeps_its_pace_at_any_frame_rate() =>
        Gen.Select(Gen.Int[20, 400], Gen.Int[30, 240]).Sample((period, rate) =>
        {
            using Host host = new();
            FlowGroup group = new();
            int calls = 0;
            group.Every(period / 1000f, () => calls++);
            for (int frame = 0; frame < 20 * rate; frame++)
                host.Frame(1.0 / rate);

            double expected = 20 * Math.Min(1000.0 / period, rate);
            Assert.Equal(expected, calls, tolerance: 2);
        }, iter: 100);

    private sealed class Walker : Component;
}
