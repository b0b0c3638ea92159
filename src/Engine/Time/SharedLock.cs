namespace Engine;

/// <summary>A lock with any number of holders, like <see cref="Pause"/>: it stays closed until the last handle is disposed.</summary>
/// <param name="changed">Called with true for the first holder, and with false after the last.</param>
public sealed class SharedLock(Action<bool>? changed = null)
{
    private int holders;

    public bool IsHeld => holders > 0;

    /// <summary>Disposing the handle more than once has no further effect.</summary>
    public IDisposable Hold()
    {
        if (++holders == 1)
            changed?.Invoke(true);

        return new DisposeAction(Release);
    }

    private void Release()
    {
        if (--holders == 0)
            changed?.Invoke(false);
    }
}
