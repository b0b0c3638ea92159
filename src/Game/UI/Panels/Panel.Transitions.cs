namespace Game.UI;

/// <summary>The transitions of a panel.</summary>
public abstract partial class Panel
{
    private readonly List<ITransitionElement> transitions = [];

    private Feedback? CloseAnimation => Components.OfType<Feedback>().FirstOrDefault(static one => one.Name == "Close");

    /// <summary>Plays all transitions that show the panel.</summary>
    public async Task ShowByTransitions()
    {
        if (transitions.Count == 0)
            return;

        int mine = visit;
        await PlayAll(static element => element.AutoShow());
        if (mine == visit && IsOpen)
            OnAfterShowTransition();
    }

    /// <summary>Plays all hide transitions without closing the panel, for a screen that stays open behind another.</summary>
    public Task HideByTransitions() => PlayAll(static element => element.AutoHide());

    /// <summary>
    /// Hides this screen and opens another. This screen returns when the other one closes, or when opening it
    /// fails. If this screen is closed while it hides, the other one does not open.
    /// </summary>
    public Task<T> LeaveFor<T>(Action<T>? show = null) where T : Panel => LeaveFor(PanelManager.Create<T>, show);

    /// <summary>Like the other overload, for a screen that is known by its address.</summary>
    public Task<Panel> LeaveFor(string address) => LeaveFor(() => PanelManager.Create(PanelManager.TypeAt(address)), show: null);

    private async Task<T> LeaveFor<T>(Func<T> create, Action<T>? show) where T : Panel
    {
        Button? pressed = Presser;
        TakeTouches(TouchMode.Blocked);
        await HideByTransitions();

        // The player may have pressed Esc meanwhile.
        if (IsClosing || IsGone)
            throw new OperationCanceledException();

        T? next = null;
        try
        {
            next = create();
            next.WhenLeft(() => ComeBack(next, pressed));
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
            ComeBack(next, pressed);
            throw;
        }
    }

    /// <summary>Calls the action once, when the panel starts to close or is destroyed.</summary>
    public void WhenLeft(Action action)
    {
        bool isCalled = false;
        OnClosed += CallOnce;
        left += CallOnce;

        void CallOnce()
        {
            if (isCalled)
                return;

            isCalled = true;
            OnClosed -= CallOnce;
            left -= CallOnce;
            action();
        }
    }

    /// <summary>Called when all transitions that show the panel have finished. Not called for panels without transitions.</summary>
    protected virtual void OnAfterShowTransition()
    {
    }

    /// <summary>Skips the closing animation, or the rest of it.</summary>
    public void ClearCloseTrigger() => CloseAnimation?.Stop();

    /// <summary>Plays the feedback named "Close", if the panel has one, after the transitions.</summary>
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
            Logger.LogError(LogName, error);
        }
        finally
        {
            // Stay if the panel was shown again meanwhile. If a parent was deactivated, the panel manager removes the panel.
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

    /// <summary>Toasts let touches through at all times.</summary>
    private void TakeTouches(TouchMode mode)
    {
        if (TouchMode != TouchMode.Transparent)
            TouchMode = mode;
    }

    private void ComeBack(Panel? other, Button? pressed)
    {
        if (!IsOpen)
            return;

        TakeTouches(TouchMode.Open);
        Run(ShowAgain(other, pressed));
    }

    private async Task ShowAgain(Panel? other, Button? pressed)
    {
        await PlayAll(static element => element.AutoShow());
        await Until(() => other is not { IsGone: false });
        FocusAgain(pressed);
    }
}
