namespace Engine;

/// <summary>A handle for <c>using</c> that runs an action the first time it is disposed.</summary>
public sealed class DisposeAction(Action action) : IDisposable
{
    private Action? pending = action;

    public void Dispose() => Interlocked.Exchange(ref pending, null)?.Invoke();
}
