namespace Engine;

public sealed partial class Host
{
    /// <summary>The program was hidden or lost the focus (true), or came back (false).</summary>
    public event Action<bool>? Paused;

    /// <summary>The program ends after this frame: the last moment to save.</summary>
    public event Action? Quitting;

    public bool IsPaused { get; private set; }
    public bool IsQuitting { get; private set; }

    /// <summary>The window tells when it is hidden, loses the focus or comes back.</summary>
    public void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;

        IsPaused = isPaused;
        if (isPaused)
            Input.ReleaseAll();

        Tell(Paused, listener => ((Action<bool>)listener)(isPaused));
    }

    public void Quit()
    {
        if (IsQuitting)
            return;

        IsQuitting = true;
        Tell(Quitting, listener => ((Action)listener)());
    }

    private void Tell(MulticastDelegate? listeners, Action<Delegate> call)
    {
        foreach (Delegate listener in listeners?.GetInvocationList() ?? [])
        {
            try
            {
                call(listener);
            }
            catch (Exception error)
            {
                Log.Error(listener.Target?.GetType().Name ?? "application", error);
            }
        }
    }
}
