namespace Game.Battle;

/// <summary>Values of any type that other code attaches to an actor.</summary>
public interface ISharedEngine
{
    void SetShared<T>(string key, T value);

    /// <summary>The default of T when there is none of that key and kind.</summary>
    T? GetShared<T>(string key);

    void Removed(string key);
}

public sealed class ShareValueEngine : ISharedEngine
{
    private readonly Dictionary<string, object?> values = [];

    public void SetShared<T>(string key, T value) => values[key] = value;

    public T? GetShared<T>(string key) => values.GetValueOrDefault(key) is T value ? value : default;

    public void Removed(string key) => values.Remove(key);
}

public sealed class NullSharedEngine : ISharedEngine
{
    public void SetShared<T>(string key, T value)
    {
    }

    public T? GetShared<T>(string key) => default;

    public void Removed(string key)
    {
    }
}
