using Game.Core;

namespace Game.Tests;

public sealed class TimerTests
{
    [Fact]
    public void A_countdown_calls_each_second_once_and_only_for_its_latest_start()
    {
        using Host host = new();
        SceneObject owner = Scenes.Current.Add(new SceneObject());
        TickSystem timer = new(owner);
        List<string> heard = [];

        timer.Start(10, seconds => heard.Add($"old {seconds}"));
        timer.Start(3, seconds => heard.Add($"{seconds}"), seconds => heard.Add($"end {seconds}"));
        host.Run(1.5);
        timer.Pause();
        host.Run(5);
        timer.Resume();
        Assert.Equal(["old 10", "3", "2"], heard);

        host.Run(1.6);
        Assert.Equal(["old 10", "3", "2", "1", "0", "end 0"], heard);

        heard.Clear();
        timer.Start(UtcClock.Now.AddSeconds(-5), seconds => heard.Add($"{seconds}"), seconds => heard.Add($"end {seconds}"));
        Assert.Equal(["-5", "end -5"], heard);
    }

    [Fact]
    public void Countdown_to_a_date_is_correct_after_a_pause_and_ends_with_its_owner()
    {
        using Host host = new();
        SceneObject owner = Scenes.Current.Add(new SceneObject());
        TickSystem timer = new(owner);
        List<long> heard = [];

        timer.Start(UtcClock.Now.AddSeconds(10), heard.Add);
        timer.Pause();
        host.Run(4.5);
        timer.Resume();
        host.Run(1);
        Assert.Equal([10, 6, 5], heard);

        owner.SetActive(false);
        host.Run(3);
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void Sliced_updates_are_distributed_evenly()
    {
        using Host host = new();
        Worker[] workers = [new(), new(), new(), new(), new()];
        Worker always = new();
        Worker leaving = new();
        leaving.Called = () => UpdateSlicer.Instance!.DeregisterSlicedUpdate(leaving);

        foreach (Worker worker in workers)
            UpdateSlicer.Instance!.RegisterSlicedUpdate(worker, UpdateSlicer.UpdateMode.Auto, UpdateSlicer.UpdateMode.None);
        UpdateSlicer.Instance!.RegisterSlicedUpdate(leaving, UpdateSlicer.UpdateMode.Always, UpdateSlicer.UpdateMode.None);
        UpdateSlicer.Instance!.RegisterSlicedUpdate(always, UpdateSlicer.UpdateMode.Always, UpdateSlicer.UpdateMode.BucketA);

        for (int i = 0; i < 8; i++)
            host.Frame();

        Assert.Equal([2, 2, 2, 2, 2], workers.Select(worker => worker.Frames));
        Assert.Equal((8, 2), (always.Frames, always.Steps));
        Assert.Equal(1, leaving.Frames);
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(7, 1)]
    [InlineData(16, 3)]
    [InlineData(30, 4)]
    public void Manually_updated_figures_keep_their_speed(int count, int skipped)
    {
        using Host host = new();
        host.Run(5);
        Figure[] figures = [.. Enumerable.Range(0, count).Select(_ => new Figure())];

        foreach (Figure figure in figures)
            AnimationUpdateSlicer.Instance!.RegisterSlicedUpdate(figure);
        AnimationUpdateSlicer.Instance!.RegisterSlicedUpdate(figures[0]);

        Assert.Equal(skipped, AnimationUpdateSlicer.Instance.FrameSkip);
        host.Run(2);
        Assert.All(figures, figure => Assert.InRange(figure.Time, 1.7f, 2.01f));
    }

    [Fact]
    public void Time_control_pauses_slows_down_and_resumes_the_battle()
    {
        using Host host = new();
        List<float> speeds = [];
        TimeControl.OnTimeChanged += speeds.Add;

        TimeControl.SetBulletTime(4);
        host.Run(1);
        Assert.Equal(0.25, GameTime.Now, 0.001);
        TimeControl.Freeze();
        host.Run(1);
        Assert.Equal(0.25, GameTime.Now, 0.001);
        TimeControl.Continue();
        host.Run(1);
        Assert.Equal(1.25, GameTime.Now, 0.001);
        Assert.Equal([0.25f, 0, 1], speeds);
    }

    private sealed class Worker : IBatchUpdate
    {
        public int Frames;
        public int Steps;
        public Action? Called;

        public void BatchUpdate()
        {
            Frames++;
            Called?.Invoke();
        }

        public void BatchFixedUpdate() => Steps++;
    }

    private sealed class Figure : IManualAnimation
    {
        public float Time;

        public bool IsAlive => true;

        public void OnUpdate(float seconds) => Time += seconds;
    }
}
