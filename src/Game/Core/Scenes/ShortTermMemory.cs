namespace Game.Core;

/// <summary>A fact that one scene leaves for a later one. It is lost when the game ends.</summary>
public interface ISceneMemory;

/// <summary>Holds at most one memory of each class, from remembering until forgetting.</summary>
public class ShortTermMemory : Service
{
    private readonly Dictionary<Type, ISceneMemory> _memoryLookup = [];

    /// <summary>Takes the place of an older memory of the class.</summary>
    public void Remember<T>(T memory) where T : class, ISceneMemory => _memoryLookup[typeof(T)] = memory;

    public bool HasMemory<T>() where T : class, ISceneMemory => _memoryLookup.ContainsKey(typeof(T));

    /// <summary>The memory stays until it is forgotten.</summary>
    public T? RetrieveMemory<T>() where T : class, ISceneMemory => _memoryLookup.GetValueOrDefault(typeof(T)) as T;

    public bool RetrieveMemory<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? memory) where T : class, ISceneMemory =>
        (memory = RetrieveMemory<T>()) != null;

    /// <summary>Tells whether there was something to forget.</summary>
    public bool Forget<T>() where T : class, ISceneMemory => _memoryLookup.Remove(typeof(T));

    public bool CheckAndForget<T>() where T : class, ISceneMemory => Forget<T>();
}

/// <summary>The store that all scenes share.</summary>
public sealed class ShortTermMemoryService : ShortTermMemory;
