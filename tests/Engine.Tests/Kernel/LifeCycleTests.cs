namespace Engine.Tests.Kernel;

public sealed class LifeCycleTests : IDisposable
{
    private readonly Host host = new();
    private readonly List<string> calls = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Added_tree_is_created_completely_before_active_parts_are_enabled()
    {
        SceneObject tree = new("parent")
        {
            Components = [new Probe("a", calls), new Probe("b", calls)],
            Children = [new("off") { Components = [new Probe("c", calls)], IsActive = false }],
        };
        Assert.Empty(calls);

        Scenes.Current.Add(tree);
        Assert.Equal(["a created", "b created", "c created", "a enabled", "b enabled"], calls);

        calls.Clear();
        host.Frame();
        Assert.Equal(["a started", "b started", "a step", "b step", "a frame", "b frame"], calls);

        calls.Clear();
        tree.Children[0].SetActive(true);
        tree.SetActive(false);
        Assert.Equal(["c enabled", "a disabled", "b disabled", "c disabled"], calls);

        calls.Clear();
        host.Frame();
        Assert.Empty(calls);
    }

    [Fact]
    public void Destroying_disables_at_once_and_removes_at_the_end_of_the_frame()
    {
        SceneObject thing = Scenes.Current.Add(new SceneObject { Components = [new Probe("a", calls)] });
        calls.Clear();

        thing.Destroy();
        Assert.False(thing.IsAlive);
        Assert.Equal(["a disabled"], calls);
        Assert.Same(Scenes.Current, thing.Parent);

        host.Frame();
        Assert.Equal(["a disabled", "a destroyed"], calls);
        Assert.Null(thing.Parent);
    }

    [Fact]
    public void Changing_an_active_parent_raises_no_callbacks_and_can_keep_the_world_position()
    {
        SceneObject mirrored = Scenes.Current.Add(new SceneObject { LocalPosition = new(3, 1), LocalRotation = 90, FacesLeft = true, LocalScale = new(2, 2) });
        SceneObject thing = Scenes.Current.Add(new SceneObject { LocalPosition = new(1, 1), LocalRotation = 30, Components = [new Probe("a", calls)] });
        calls.Clear();

        thing.SetParent(mirrored, keepsWorldPlace: true);

        Assert.Empty(calls);
        Assert.Equal(1, thing.Position.X, 1e-4f);
        Assert.Equal(1, thing.Position.Y, 1e-4f);
        Assert.Equal(MathF.Cos(MathF.PI / 6), thing.Forward.X, 1e-4f);
        Assert.False(thing.IsMirrored);
    }

    [Fact]
    public void A_child_that_reparents_itself_during_activation_does_not_skip_its_siblings()
    {
        SceneObject parent = new() { Children = [new() { Components = [new ParentChanger()] }, new() { Components = [new Probe("a", calls)] }] };

        Scenes.Current.Add(parent);
        Assert.Contains("a enabled", calls);

        parent.Add(new SceneObject(), index: 0).Add(new ParentChanger { MovesWhenEnabled = false });
        parent.SetActive(false);
        Assert.Contains("a disabled", calls);
    }

    [Fact]
    public void Second_component_of_a_single_instance_class_is_rejected_and_logged()
    {
        SceneObject ball = Scenes.Current.Add(new SceneObject("ball") { Components = [new Body(), new Probe("a", calls), new Body()] });

        Assert.Equal(2, ball.Components.Count);
        Assert.Same(ball.Get<Body>(), ball.Add(new Body()));
        Assert.Contains(host.Log.Lines, line => line.Level == LogLevel.Warning && line.Text.Contains("ball has a Body already"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failing_callback_is_logged_with_its_owner_and_the_others_still_run(bool destroysItself)
    {
        using Host loose = new(new HostOptions { FailsOnError = false });
        Scenes.Current.Add(new SceneObject("broken") { Components = [new Bomb { DestroysItself = destroysItself }] });
        Scenes.Current.Add(new SceneObject()).Add(new Probe("a", calls));

        loose.Frame();

        Assert.Contains("a frame", calls);
        Assert.Contains(loose.Log.Lines, line => line.Level == LogLevel.Error && line.Text.Contains("broken, Bomb"));
    }

    [Fact]
    public void Scene_change_happens_between_frames_and_keeps_lasting_objects()
    {
        SceneObject old = Scenes.Current.Add(new SceneObject());
        SceneObject lasting = Scenes.Lasting.Add(new SceneObject());
        bool wasOldThere = true;
        Scenes.Changing += () => wasOldThere = old.IsAlive;
        Scenes.Add("Next", root => root.Add(new SceneObject("new")), () => { }, () => { });
        IDisposable pause = Pause.Hold();

        SceneLoad load = Scenes.Load("Next");
        Assert.False(load.IsLoaded);
        host.Run(0.1);
        Assert.True(load is { IsLoaded: true, WasShown: false, Progress: 1 } && old.IsAlive);

        load.Activate();
        Assert.True(old.IsAlive);
        host.Frame();

        Assert.True(load.WasShown && !old.IsAlive && !wasOldThere && lasting.IsAlive);
        Assert.Equal("Next", Scenes.ActiveName);
        Assert.False(Pause.IsHeld);
        pause.Dispose();
    }

    [Fact]
    public void Scenes_that_are_opened_together_are_shown_one_after_the_other()
    {
        Scenes.Add("First", static _ => { }, () => calls.Add("first prepared"));
        Scenes.Add("Second", static _ => { }, () => calls.Add("second prepared"));

        SceneLoad first = Scenes.Open("First");
        SceneLoad second = Scenes.Open("Second");
        host.Run(0.2);

        Assert.Equal(["first prepared", "second prepared"], calls);
        Assert.True(first.WasShown && second.WasShown);
        Assert.Equal("Second", Scenes.ActiveName);
    }

    private sealed class Probe(string name, List<string> calls) : Component
    {
        protected override void OnCreated() => calls.Add($"{name} created");

        protected override void OnEnabled() => calls.Add($"{name} enabled");

        protected override void OnStarted() => calls.Add($"{name} started");

        protected override void OnFixedUpdate(float step) => calls.Add($"{name} step");

        protected override void OnUpdate(float delta) => calls.Add($"{name} frame");

        protected override void OnDisabled() => calls.Add($"{name} disabled");

        protected override void OnDestroyed() => calls.Add($"{name} destroyed");
    }

    private sealed class Bomb : Component
    {
        public bool DestroysItself { get; init; }

        protected override void OnUpdate(float delta)
        {
            if (DestroysItself)
                Object.Destroy();
            throw new InvalidOperationException("boom");
        }
    }

    private sealed class ParentChanger : Component
    {
        public bool MovesWhenEnabled { get; init; } = true;

        protected override void OnEnabled()
        {
            if (MovesWhenEnabled)
                Object.SetParent(Scenes.Lasting);
        }

        protected override void OnDisabled()
        {
            if (!MovesWhenEnabled)
                Object.SetParent(Scenes.Lasting);
        }
    }
}
