namespace Engine;

/// <summary>Invokes all listeners of a C# event; an exception in one is logged and does not stop the others.</summary>
public static class Listeners
{
    public static void Call(Action? listeners)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Fail(listener, error);
            }
        }
    }

    public static void Call<T>(Action<T>? listeners, T value)
    {
        foreach (Action<T> listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception error)
            {
                Fail(listener, error);
            }
        }
    }

    public static void Call<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second)
    {
        foreach (Action<T1, T2> listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(first, second);
            }
            catch (Exception error)
            {
                Fail(listener, error);
            }
        }
    }

    private static void Fail(Delegate listener, Exception error) =>
        Logger.LogError(listener.Method.DeclaringType?.Name ?? "A listener", error);
}
