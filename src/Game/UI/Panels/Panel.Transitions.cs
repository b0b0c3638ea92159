namespace Game.UI;

/// <summary>How a panel comes, goes, and makes room for another.</summary>
public abstract partial class Panel
{
    private readonly List<ITransitionElement> transitions = [];

    private Feedback? CloseAnimation => Components.OfType<Feedback>().FirstOrDefault(static one => one.Name == "Close");

    /// <summary>Plays all transitions that show it.</summary>
    public async Task ShowByTransitions()
    {
        if (transitions.Count == 0)
            return;

        int mine = visit;
        await PlayAll(static element => element.AutoShow());
        if (mine == visit && IsOpen)
            OnAfterShowTransition();
    }

    /// <summary>Plays all hide transitions without closing, for a screen that stays open behind another.</summary>
    public Task HideByTransitions() => PlayAll(static element => element.AutoHide());

    /// <summary>
    /// Leaves this screen for another and comes back when that one closes, also when it cannot be opened or fails while
    /// it is set up.
    /// </summary>
    public Task<T> LeaveFor<T>(Action<T>? show = null) where T : Panel => LeaveFor(PanelManager.Create<T>, show);

    /// <summary>The same for a screen that is known by its address.</summary>
    public Task<Panel> LeaveFor(string address) => LeaveFor(() => PanelManager.Create(PanelManager.TypeAt(address)), show: null);

    private async Task<T> LeaveFor<T>(Func<T> create, Action<T>? show) where T : Panel
    {
        TakeTouches(TouchMode.Blocked);
        await HideByTransitions();

        T? next = null;
        try
        {
            next = create();
            next.WhenLeft(ComeBack);
            if (show == null)
                next.Show();
            else
                show(next);
            return next;
        }
        catch
        {
            if (next is { IsOpen: true })
                next.Close();
            else if (next is { IsGone: false })
                next.Destroy();
            ComeBack();
            throw;
        }
    }

    /// <summary>Calls once, when it begins to close or is gone without that.</summary>
    public void WhenLeft(Action action)
    {
        bool isTold = false;
        OnClosed += Tell;
        left += Tell;

        void Tell()
        {
            if (isTold)
                return;

            isTold = true;
            OnClosed -= Tell;
            left -= Tell;
            action();
        }
    }

    /// <summary>All that shows it has finished. Never happens without transitions.</summary>
    protected virtual void OnAfterShowTransition()
    {
    }

    /// <summary>Lets the panel go without its closing animation, or without what is left of it.</summary>
    public void ClearCloseTrigger() => CloseAnimation?.Stop();

    /// <summary>An own way to leave, after the transitions: the feedback "Close", if one lies on the panel.</summary>
    protected virtual async Task PlayCloseAnimation()
    {
        if (CloseAnimation is not { } animation)
            return;

        animation.Play();
        await Until(() => !animation.IsPlaying);
    }

    private async Task HideAndEnd(int mine)
    {
        try
        {
            await HideByTransitions();
            if (mine == visit)
                await PlayCloseAnimation();
            if (mine == visit && Fade != null)
                await Fade.Close();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.Error(LogName, error);
        }
        finally
        {
            // Shown again meanwhile, it stays. Switched off from above, the manager ends it.
            if (mine == visit && IsActiveInScene)
                Deactivate();
        }
    }

    private Task PlayAll(Func<ITransitionElement, Task> play)
    {
        if (transitions.Count == 0)
            return Task.CompletedTask;

        Task[] tasks = new Task[transitions.Count];
        for (int i = 0; i < tasks.Length; i++)
            tasks[i] = play(transitions[i]);
        return Task.WhenAll(tasks);
    }

    /// <summary>A passing notice lets touches through from its first moment to its last.</summary>
    private void TakeTouches(TouchMode mode)
    {
        if (TouchMode != TouchMode.Transparent)
            TouchMode = mode;
    }

    private void ComeBack()
    {
        if (!IsOpen)
            return;

        TakeTouches(TouchMode.Open);
        Run(PlayAll(static element => element.AutoShow()));
    }
}
