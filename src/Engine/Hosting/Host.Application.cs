namespace Engine;

public sealed partial class Host
{
    /// <summary>The program was hidden or lost the focus (true), or came back (false).</summary>
    public event Action<bool>? Paused;

    /// <summary>The program ends after this frame: the last moment to save.</summary>
    public event Action? Quitting;

    public bool IsPaused { get; private set; }
    public bool IsQuitting { get; private set; }

    /// <summary>Called by the window when it is minimised, loses the focus or comes back.</summary>
    public void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;

        IsPaused = isPaused;
        if (isPaused)
            Input.ReleaseAll();

        Listeners.Call(Paused, isPaused);
    }

    public void Quit()
    {
        if (IsQuitting)
            return;

        IsQuitting = true;
        Listeners.Call(Quitting);
    }
}
