namespace Engine.Tests.Kernel;

public sealed class FlowTests : IDisposable
{
    private readonly Host host = new();
    private readonly List<string> calls = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Flows_start_synchronously_and_resume_in_the_order_of_waiting()
    {
        Walker walker = Scenes.Current.Add(new SceneObject()).Add(new Walker());
        walker.Run(Flow("a"));
        walker.Run(Flow("b"));
        Assert.Equal(["a begins", "b begins"], calls);

        host.Run(0.5);
        Assert.Equal(["a begins", "b begins", "a goes on", "b goes on"], calls);

        async Task Flow(string name)
        {
            calls.Add($"{name} begins");
            await walker.Wait(0.4f);
            calls.Add($"{name} goes on");
        }
    }

    [Fact]
    public void A_flow_ends_with_its_owner_and_runs_its_finally_inside_the_call()
    {
        SceneObject holder = Scenes.Current.Add(new SceneObject());
        Walker walker = holder.Add(new Walker());
        walker.Run(Flow());
        host.Frame();

        holder.SetActive(false);
        Assert.Equal(["finally"], calls);

        holder.SetActive(true);
        host.Run(2);
        Assert.Equal(["finally"], calls);

        async Task Flow()
        {
            try
            {
                await walker.Wait(1);
                calls.Add("never");
            }
            finally
            {
                calls.Add("finally");
            }
        }
    }

    [Theory]
    [InlineData(TimeKind.Clock, 0)]
    [InlineData(TimeKind.Real, 1)]
    public void Each_owner_waits_on_its_own_clock(TimeKind time, int expected)
    {
        FlowGroup group = new(time);
        int rings = 0;
        group.Delay(0.5f, () => rings++);

        using (Pause.Hold())
            host.Run(1);
        Assert.Equal(expected, rings);

        host.Run(1);
        Assert.Equal(1, rings);
    }

    [Fact]
    public void Paused_group_stops_waiting_and_conditions_can_time_out()
    {
        FlowGroup group = new();
        bool? isMet = null;
        group.Run(Flow());
        host.Run(0.5);
        group.IsPaused = true;
        host.Run(5);
        Assert.Null(isMet);

        group.IsPaused = false;
        host.Run(0.6);
        Assert.False(isMet);

        async Task Flow() => isMet = await group.Until(() => false, atMost: 1);
    }

    [Fact]
    public void Background_tasks_resume_on_the_game_thread()
    {
        int thread = Environment.CurrentManagedThreadId;
        int? seen = null;
        new FlowGroup().Run(Flow());
        Assert.True(SpinWait.SpinUntil(() => { host.Frame(); return seen != null; }, 60_000));
        Assert.Equal(thread, seen);

        async Task Flow()
        {
            await Task.Run(() => 1);
            seen = Environment.CurrentManagedThreadId;
        }
    }

    private sealed class Walker : Component;
}
