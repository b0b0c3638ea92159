namespace Engine.Tests.Kernel;

public sealed class CopyPoolTests : IDisposable
{
    private readonly Host host = new();
    private readonly List<int> shared = [];

    public CopyPoolTests() =>
        host.Templates.Add("Shot/Plain", () => new SceneObject { Components = [new Shot(shared) { Speed = 4, Given = shared }] }, isReused: true);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Copy_is_inactive_and_reset_when_handed_out()
    {
        SceneObject first = host.Copies.Take("Shot/Plain");
        Assert.Equal(("Plain", false), (first.TemplateId, first.IsActive));

        Shot shot = first.Get<Shot>();
        shot.Speed = 9;
        shot.Seen.Add(1);
        shot.IsOn = false;
        shared.Add(1);
        shot.Hit += () => throw new InvalidOperationException("an event of an earlier life");
        first.LocalScale = new(3, 3);
        first.Add(new SceneObject("stranger"));
        first.SetActive(true);
        Ref<Shot> kept = shot.Ref();
        Assert.Same(shot, kept.Value);
        first.SetActive(false);
        Assert.Null(kept.Value);

        SceneObject again = host.Copies.Take("Shot/Plain");
        Assert.Same(first, again);
        Assert.Null(kept.Value);
        Assert.Equal((4f, 0, 1f, 0), (shot.Speed, shot.Seen.Count, again.LocalScale.X, again.Children.Count));
        Assert.True(shot.IsOn);
        Assert.Single(shared);
        shot.Strike();
        Assert.True(shot.KnowsItsObject);
    }

    [Fact]
    public void Copy_that_was_destroyed_with_its_parent_leaves_the_pool()
    {
        SceneObject gun = Scenes.Current.Add(new SceneObject());
        SceneObject first = host.Copies.Take("Shot/Plain");
        first.SetParent(gun);
        first.SetActive(true);
        gun.Destroy();
        host.Frame();

        Assert.NotSame(first, host.Copies.Take("Shot/Plain"));
        Assert.Equal(1, host.Copies.CountInUse("Shot/Plain"));
    }

    private sealed class Shot(List<int> others) : Component
    {
        private SceneObject? self;

        public event Action? Hit;

        public float Speed { get; set; }
        public List<int> Seen { get; } = [];
        public List<int> Given { get; init; } = [];
        public int Others => others.Count;
        public bool KnowsItsObject => self == Object;

        public void Strike() => Hit?.Invoke();

        protected override void OnCreated() => self = Object;
    }
}
