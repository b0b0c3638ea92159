using Game.Core;

namespace Game.Tests;

public sealed class ServiceTests
{
    [Fact]
    public void One_failing_service_holds_up_no_other()
    {
        using Host host = new(new HostOptions { FailsOnError = false });
        Architecture services = host.Add<Architecture>();
        bool isRepaired = false;
        services.Started += () => isRepaired = true;

        services.Register<Broken>();
        services.Register<Sound>();
        services.Register<Sound>();
        Sound sound = Architecture.Get<Sound>()!;

        host.SetPaused(true);
        host.Frame();
        Assert.Equal("init, pause", sound.Calls);

        services.StartServices();
        host.Frame();
        Assert.Equal("init, pause, start, update", sound.Calls);
        Assert.True(isRepaired);
        Assert.Null(Architecture.Get<Service>());

        host.Dispose();
        Assert.Equal("init, pause, start, update, dispose", sound.Calls);
    }

    [Fact]
    public void The_whole_game_starts_without_a_warning()
    {
        using Host host = App.Startup.Start();
        host.Get<Architecture>().StartServices();
        host.Run(1);

        Assert.DoesNotContain(host.Log.Lines, line => line.Level != LogLevel.Info);
    }

    private sealed class Broken : Service
    {
        public override void OnInit() => throw new InvalidOperationException();
        public override void OnStart() => throw new InvalidOperationException();
        public override void OnUpdate() => throw new InvalidOperationException();
        public override void OnApplicationPause(bool pause) => throw new InvalidOperationException();
        public override void OnDispose() => throw new InvalidOperationException();
    }

    private sealed class Sound : Service
    {
        public string Calls = "";

        public override void OnInit() => Calls = "init";
        public override void OnStart() => Calls += ", start";
        public override void OnUpdate() => Calls += ", update";
        public override void OnApplicationPause(bool pause) => Calls += ", pause";
        public override void OnDispose() => Calls += ", dispose";
    }
}
