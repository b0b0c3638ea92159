using Game.Core;

namespace Game.UI;

/// <summary>
/// Opens screens and knows those that are open. It hangs on the canvas of a scene and goes with it.
/// </summary>
public sealed partial class PanelManager : Component
{
    private readonly List<Panel> panels = [];
    private readonly List<Panel> ticking = [];
    private readonly List<Panel> stack = [];

    /// <summary>The one of the present scene; none between two scenes.</summary>
    public static PanelManager? Instance => Door.Manager is { IsAlive: true } manager ? manager : null;

    /// <summary>A panel has come onto the screen.</summary>
    public event Action<Panel>? OnPanelShow;

    /// <summary>The open panels, in the order in which they were shown.</summary>
    public IReadOnlyList<Panel> Panels => panels;

    /// <summary>The foremost panel that takes touches, until it is taken away.</summary>
    public Panel? Top => stack.FindLast(static panel => panel.TouchMode != TouchMode.Transparent);

    /// <summary>Off, Esc does nothing.</summary>
    public bool CanBack { get; private set; } = true;

    private static PanelDoor Door => Host.Current.Find<PanelDoor>() ?? Host.Current.Add(new PanelDoor());

    private Canvas FrontCanvas => field ??= Scenes.Current.Add(new Canvas(WaitingPanel.Order + 1) { Name = "Front" });

    /// <summary>The screen of a scene, on which panels can be opened.</summary>
    public static Canvas CreateCanvas() => new() { Name = "UI", Components = [new PanelManager()] };

    /// <summary>Prepares the panels that were built with the screen itself. Others show them when it is time.</summary>
    public void Init()
    {
        foreach (Panel panel in Object.Children.OfType<Panel>().ToArray())
        {
            try
            {
                panel.Prepare();
                panel.PostInit();
                Register(panel);
            }
            catch (Exception error)
            {
                Logger.Error(panel.Name, error);
            }
        }
    }

    public void Register(Panel panel)
    {
        if (!panels.Contains(panel))
            panels.Add(panel);
    }

    public void DeRegister(Panel panel) => panels.Remove(panel);

    public void OnPanelShown(Panel panel)
    {
        // What opens behind the window of an outside service is not in front of it.
        if (!stack.Contains(panel))
            stack.Insert(panel.IsAboveWaiting ? stack.Count : stack.FindLastIndex(static other => other is not { IsAboveWaiting: true, IsOpen: true }) + 1, panel);
        Listeners.Call(OnPanelShow, panel);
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

    /// <summary>Lets rooms below open panels by their address, and gives all screens their common look.</summary>
    public static void Register(Host host)
    {
        host.Add<IPanelDoor>(host.Add(new PanelDoor()));
        Screens.Current.ScrollThumb = Sprites.Get(Kit.ScrollThumb);
        Screens.Current.FocusFrame = Sprites.Get(Kit.FocusFrame);
    }

    protected override void OnCreated()
    {
        Door.Manager = this;
        Init();
    }

    protected override void OnUpdate(float delta)
    {
        if (LoadingScreen.Instance is not { IsShown: true } && Door.Postponed.TryDequeue(out Action? open))
            open();

        // Panels may open and close meanwhile.
        ticking.Clear();
        ticking.AddRange(panels);
        foreach (Panel panel in ticking)
        {
            if (panel is { IsClosing: true, IsActiveInScene: false })
                panel.Deactivate();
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

    /// <summary>Outlives scenes, and opens panels for rooms below this one.</summary>
    internal sealed class PanelDoor : Owner, IPanelDoor
    {
        public override TimeKind Time => TimeKind.Real;

        public PanelManager? Manager { get; set; }

        /// <summary>Pop-ups that were asked for while no scene had a screen.</summary>
        public Queue<Action> Postponed { get; } = new();

        async Task<IPanel> IPanelDoor.CreateAsync(string address) => await PanelManager.CreateAsync(address);
    }
}
