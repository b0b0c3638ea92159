namespace Game.Core;

/// <summary>A piece of information that one scene leaves for a later one. It is not saved.</summary>
public interface ISceneMemory;

/// <summary>Stores at most one memory of each class until it is forgotten.</summary>
public class ShortTermMemory : Service
{
    private readonly Dictionary<Type, ISceneMemory> _memoryLookup = [];

    /// <summary>Replaces an older memory of the same class.</summary>
    public void Remember<T>(T memory) where T : class, ISceneMemory => _memoryLookup[typeof(T)] = memory;

    public bool HasMemory<T>() where T : class, ISceneMemory => _memoryLookup.ContainsKey(typeof(T));

    /// <summary>Returns a memory without removing it.</summary>
    public T? RetrieveMemory<T>() where T : class, ISceneMemory => _memoryLookup.GetValueOrDefault(typeof(T)) as T;

    public bool RetrieveMemory<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? memory) where T : class, ISceneMemory =>
        (memory = RetrieveMemory<T>()) != null;

    /// <summary>Removes a memory. Returns whether there was one.</summary>
    public bool Forget<T>() where T : class, ISceneMemory => _memoryLookup.Remove(typeof(T));

    public bool CheckAndForget<T>() where T : class, ISceneMemory => Forget<T>();
}

/// <summary>The memories that all scenes share.</summary>
public sealed class ShortTermMemoryService : ShortTermMemory;
