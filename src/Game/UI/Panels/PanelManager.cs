using Game.Core;

namespace Game.UI;

/// <summary>
/// Opens screens and knows those that are open. It hangs on the canvas of a scene and goes with it.
/// </summary>
public sealed partial class PanelManager : Component
{
    private static readonly Dictionary<string, Type> Known = typeof(PanelManager).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Panel)) && !type.IsAbstract)
        .ToDictionary(type => type.Name);

    private readonly List<Panel> panels = [];
    private readonly List<Panel> ticking = [];
    private readonly List<Panel> stack = [];

    /// <summary>The one of the present scene; none between two scenes.</summary>
    public static PanelManager? Instance => Door.Manager is { IsAlive: true } manager ? manager : null;

    /// <summary>The open panels, in the order in which they were shown.</summary>
    public IReadOnlyList<Panel> Panels => panels;

    /// <summary>The foremost panel that takes touches, until it is taken away.</summary>
    public Panel? Top => stack.FindLast(static panel => panel.TouchMode != TouchMode.Transparent);

    /// <summary>Off, Esc does nothing.</summary>
    public bool CanBack { get; private set; } = true;

    private static PanelDoor Door => Host.Current.Find<PanelDoor>() ?? Host.Current.Add(new PanelDoor());

    /// <summary>The screen of a scene, on which panels can be opened.</summary>
    public static Canvas CreateCanvas() => new() { Name = "UI", Components = [new PanelManager()] };

    /// <summary>Creates and shows it.</summary>
    public static T Open<T>(Action<T>? show = null) where T : Panel
    {
        T panel = Create<T>();
        if (show == null)
            panel.Show();
        else
            show(panel);
        return panel;
    }

    /// <summary>Creates a panel without showing it. Everything it needs is in memory, so nothing is awaited.</summary>
    public static T Create<T>() where T : Panel => (T)Create(typeof(T));

    public static Panel Create(Type type) => Prepared((Panel)Host.Current.Create(type));

    /// <summary>The same for a panel that was built by hand.</summary>
    public static T Create<T>(T panel) where T : Panel => (T)Prepared(panel);

    public static async Task<T> CreateAsync<T>() where T : Panel => (T)await CreateAsync(typeof(T));

    /// <summary>Creates a panel by its address and gives it as its class or as an interface of it.</summary>
    public static async Task<T> CreateAsync<T>(string address) where T : class
    {
        Panel panel = await CreateAsync(address);
        if (panel is T asked)
            return asked;

        panel.Destroy();
        throw new InvalidOperationException($"The panel \"{address}\" is no {typeof(T).Name}.");
    }

    /// <summary>
    /// An address ends with the name of the panel's class. One that nobody knows gives a panel that says so. Asked for
    /// between two scenes, there is nothing to create it on, and who asked is ended quietly.
    /// </summary>
    public static Task<Panel> CreateAsync(string address)
    {
        if (!Known.TryGetValue(address[(address.LastIndexOf('/') + 1)..], out Type? type))
        {
            Logger.Warn($"There is no panel \"{address}\".");
            type = typeof(UIMissingPanel);
        }

        return CreateAsync(type);
    }

    public static Task<Panel> CreateAsync(Type type)
    {
        if (Instance == null)
            return Task.FromCanceled<Panel>(new CancellationToken(canceled: true));

        try
        {
            return Task.FromResult(Create(type));
        }
        catch (Exception error)
        {
            return Task.FromException<Panel>(error);
        }
    }

    /// <summary>Hands the panel over when it is ready.</summary>
    public static void Create(string address, Action<Panel> created)
    {
        PanelManager? manager = Instance;
        manager?.Run(HandOver());

        async Task HandOver() => created(await CreateAsync(address));
    }

    public void Register(Panel panel)
    {
        if (!panels.Contains(panel))
            panels.Add(panel);
    }

    public void DeRegister(Panel panel) => panels.Remove(panel);

    public void OnPanelShown(Panel panel)
    {
        if (!stack.Contains(panel))
            stack.Add(panel);
    }

    public void OnPanelHidden(Panel panel) => stack.Remove(panel);

    /// <summary>The first open panel of exactly this class.</summary>
    public T? GetPanel<T>() where T : Panel => (T?)panels.Find(static panel => panel.GetType() == typeof(T));

    /// <summary>All open panels of this class and those derived from it.</summary>
    public List<T> GetPanels<T>() where T : Panel => [.. panels.OfType<T>()];

    public Panel GetPanel(int index) => panels[index];

    /// <summary>The one that was opened last.</summary>
    public Panel? GetLast() => panels.Count > 0 ? panels[^1] : null;

    public void SetBack(bool canBack) => CanBack = canBack;

    /// <summary>Lets rooms below open panels by their address.</summary>
    public static void Register(Host host) => host.Add<IPanelDoor>(host.Add(new PanelDoor()));

    protected override void OnCreated() => Door.Manager = this;

    protected override void OnUpdate(float delta)
    {
        // Panels may open and close meanwhile.
        ticking.Clear();
        ticking.AddRange(panels);
        foreach (Panel panel in ticking)
        {
            if (panel is { IsClosing: true, IsActiveInScene: false })
                panel.Deactive();
            if (panel.IsGone)
                continue;

            try
            {
                panel.OnUpdate();
            }
            catch (Exception error)
            {
                Logger.Error(panel.Name, error);
            }
        }

        BackButton.Instance.Update();
    }

    protected override void OnDestroyed()
    {
        foreach (Panel panel in panels.ToArray())
            panel.Clear();

        panels.Clear();
        stack.Clear();
        if (Door.Manager == this)
            Door.Manager = null;
    }

    private static Panel Prepared(Panel panel)
    {
        PanelManager manager = Instance ?? throw new InvalidOperationException($"{panel.Name} cannot be opened between two scenes.");
        manager.Object.Add(panel);
        try
        {
            panel.Prepare();
            panel.PostInit();
            return panel;
        }
        catch
        {
            panel.Destroy();
            throw;
        }
    }

    /// <summary>Outlives scenes, and opens panels for rooms below this one.</summary>
    internal sealed class PanelDoor : Owner, IPanelDoor
    {
        public override TimeKind Time => TimeKind.Real;

        public PanelManager? Manager { get; set; }

        async Task<IPanel> IPanelDoor.CreateAsync(string address) => await PanelManager.CreateAsync(address);
    }
}
