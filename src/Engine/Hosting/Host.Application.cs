namespace Engine;

public sealed partial class Host
{
    /// <summary>Raised with true when the program is hidden or loses focus, and with false when it returns.</summary>
    public event Action<bool>? Paused;

    /// <summary>Raised when the program ends after this frame. This is the last opportunity to save.</summary>
    public event Action? Quitting;

    public bool IsPaused { get; private set; }
    public bool IsQuitting { get; private set; }

    /// <summary>Called by the window when it is minimised, loses focus or returns.</summary>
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
