using Game.Core;

namespace Game.UI;

/// <summary>
/// A screen or pop-up. Its constructor builds its tree and gets what it needs from the host; what it is about, it gets
/// by a `Show` of its own. It is closed once for each time it was shown, whatever fails meanwhile, and is gone then.
/// </summary>
public abstract partial class Panel : Overlay, IPanel
{
    private readonly SafeOverlay inside = new();
    private PanelState state;
    private int visit;
    private Action? left;

    protected Panel()
    {
        IsVisible = false;
        Add(inside);
    }

    event Action? IPanel.Closed
    {
        add => OnClosed += value;
        remove => OnClosed -= value;
    }

    /// <summary>What it shows, kept clear of notches. Without an anchor of its own it stands in the middle.</summary>
    public Widget? Content
    {
        get;
        init
        {
            field = value;
            if (value == null)
                return;

            inside.Add(value);
            if (value is UIWindow && Veil == null)
                Veil = Add(new Veil(), index: 0);
        }
    }

    /// <summary>Darkens what lies behind. Every window has one.</summary>
    public Veil? Veil { get; private set; }

    /// <summary>Esc leaves it open.</summary>
    public bool OverrideBack { get; set; }

    /// <summary>It stays after it was closed and can be shown again.</summary>
    public bool IsPersistent { get; init; }

    /// <summary>It lies in front of <see cref="WaitingPanel"/>, as the window of an outside service does.</summary>
    public virtual bool IsAboveWaiting => false;

    /// <summary>Called when the panel begins to close, before anything of it moves.</summary>
    public Action? OnClosed { get; set; }

    /// <summary>From `Show` until it begins to close.</summary>
    public bool IsOpen => state == PanelState.Shown;

    /// <summary>It was closed, or went with its scene.</summary>
    public bool IsGone => state == PanelState.Gone || !IsAlive;

    internal bool IsClosing => state == PanelState.Closing;

    private PanelFadeAnimation? Fade => field ??= Find<PanelFadeAnimation>();

    /// <summary>Gets all transitions ready. Happens when the panel is created, and again each time it is shown.</summary>
    public virtual void Prepare()
    {
        transitions.Clear();
        FindAllBelow(transitions, withInactive: true);
        foreach (ITransitionElement element in transitions)
            element.Init();
    }

    /// <summary>Once, after it was prepared for the first time and before it is shown.</summary>
    public virtual void PostInit()
    {
    }

    public virtual void Show()
    {
        Prepare();
        Active();
    }

    /// <summary>Begins to close. Does nothing while the panel is closing or not shown.</summary>
    public virtual void Close()
    {
        if (!IsOpen)
            return;

        state = PanelState.Closing;
        TakeTouches(TouchMode.Blocked);
        // What the screen still waited for ends with it, a pending auto-close too.
        EndFlows();
        RenewFlows();

        Listeners.Call(OnClosed);

        Hide();
    }

    /// <summary>Leaves without telling that it was closed.</summary>
    public void Hide()
    {
        if (state is PanelState.Created or PanelState.Gone)
            return;

        state = PanelState.Closing;
        TakeTouches(TouchMode.Blocked);
        Run(HideAndEnd(visit));
    }

    /// <summary>Takes it off the screen at once and ends it.</summary>
    public virtual void Deactivate()
    {
        if (IsGone)
            return;

        Listeners.Call(OnBeforeDestroy);
        state = PanelState.Gone;
        SetActive(false);
        Leave();

        if (!IsPersistent)
            Destroy();
    }

    /// <summary>Closes it by itself after seconds of real time, unless the player does so before.</summary>
    public void TimeOut(float seconds) => Delay(seconds, Close);

    public void PlaySFX(string sound) => Sounds.Play(sound);

    /// <summary>The player wants to go back.</summary>
    public virtual void OnBack()
    {
        if (!OverrideBack)
            Close();
    }

    /// <summary>Once a frame while it is shown.</summary>
    public virtual void OnUpdate()
    {
    }

    /// <summary>The screen on which it lies is going.</summary>
    public virtual void Clear()
    {
    }

    protected virtual void OnBeforeDestroy()
    {
    }

    /// <summary>Puts it on the screen.</summary>
    protected virtual void Active()
    {
        visit++;
        state = PanelState.Shown;
        TakeTouches(TouchMode.Open);
        IsVisible = true;
        SetActive(true);
        Fade?.Show();

        PanelManager.Instance?.OnPanelShown(this);
        PanelManager.Instance?.Register(this);
        Run(ShowByTransitions());
    }

    protected override void OnDestroyed()
    {
        state = PanelState.Gone;
        Leave();
    }

    private void Leave()
    {
        PanelManager.Instance?.OnPanelHidden(this);
        PanelManager.Instance?.DeRegister(this);
        Action? told = left;
        left = null;
        Listeners.Call(told);
    }

    private enum PanelState
    {
        Created,
        Shown,
        Closing,
        Gone,
    }
}
