/*
 * Checks how services are started, called and shut down, and that the start of the whole game,
 * live singletons and event numbers keep their rules. FailingService throws from its callbacks
 * while Sound records its own as text, so the text shows the order of the calls and whether a
 * neighbour's error cut one off.
 */
using System.Reflection;
using Game.Core;

namespace Game.Tests;

public sealed class ServiceTests
{
    /// <summary>
    /// Errors must not fail the host here, because the failing service raises them on purpose.
    /// </summary>
    [Fact]
    public void Failing_service_does_not_affect_the_others()
    {
        using Host host = new(new HostOptions { FailsOnError = false });
        Architecture services = host.Add<Architecture>();
        bool isRepaired = false;
        services.Started += () => isRepaired = true;

        // Registered first, so its errors come up before the other service has its turn.
        services.Register<FailingService>();
        services.Register<Sound>();
        services.Register<Sound>();
        Sound sound = Architecture.Get<Sound>()!;

        host.SetPaused(true);
        host.Frame();
        // Pausing reaches a service before the start, but the frame brings no update yet.
        Assert.Equal("init, pause", sound.Calls);

        services.StartServices();
        host.Frame();
        Assert.Equal("init, pause, start, update", sound.Calls);
        // Started is raised although one service failed in OnStart.
        Assert.True(isRepaired);
        // Services are found by their own class, so asking for the base class gives nothing.
        Assert.Null(Architecture.Get<Service>());

        // Disposed here to see the last call. The using statement disposes the host again, so a
        // second Dispose must do no harm.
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

    [Fact]
    public void Live_singleton_survives_its_scene_and_later_instances_are_destroyed()
    {
        using Host host = new();
        Scenes.Add("Next", root => root.Add(new SceneObject("later")).Add(new UpdateSlicer()));
        UpdateSlicer first = Scenes.Current.Add(new SceneObject()).Add(new UpdateSlicer());
        host.Frame();

        Scenes.Open("Next");
        host.Run(0.1);

        // The first instance came from a scene that is now closed, and still it wins: the later
        // one goes together with its object.
        Assert.Same(first, UpdateSlicer.Instance);
        Assert.Equal("Next", Scenes.ActiveName);
        Assert.Null(Scenes.Current.FindNamed("later"));
    }

    [Fact]
    public void Event_numbers_are_unique()
    {
        using Host host = new();
        // Collects the events through the compiled getters of static properties. The name is
        // compared by its start so that generic event keys match too, and dynamic reads Number and
        // Name whatever the type argument is.
        var keys = from type in typeof(CoreEvents).Assembly.GetExportedTypes().Concat(typeof(ReservedEvents).Assembly.GetExportedTypes())
                   where !type.IsNested
                   from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
                   where method.Name.StartsWith("get_") && method.ReturnType.Name.StartsWith(nameof(EventKey))
                   let key = (dynamic)method.Invoke(null, null)!
                   select ((int)key.Number, (string)key.Name);

        // Distinct first merges a key that was found twice, so a number left with two entries
        // belongs to two different names.
        Assert.All(keys.Distinct().GroupBy(key => key.Item1), same => Assert.Single(same));
        // Makes sure that the query finds events at all, since an empty result would pass the
        // check above.
        Assert.Contains((10004, "ChangeLanguage"), keys);
    }

    private sealed class FailingService : Service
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

        /// <summary>
        /// Sets the text instead of adding to it, so the record begins with this call.
        /// </summary>
        public override void OnInit() => Calls = "init";
        public override void OnStart() => Calls += ", start";
        public override void OnUpdate() => Calls += ", update";
        public override void OnApplicationPause(bool pause) => Calls += ", pause";
        public override void OnDispose() => Calls += ", dispose";
    }
}
