namespace Game.Core;

/// <summary>An event that is an object: its class tells what has happened.</summary>
public interface IEventArgs
{
    /// <summary>The same for all objects of a class while the game runs.</summary>
    int Id { get; }
}

/// <summary>The base of an event class <typeparamref name="T"/>, which names itself.</summary>
public abstract class BaseEventArgs<T> : IEventArgs where T : BaseEventArgs<T>
{
    int IEventArgs.Id => EventId.Of<T>();
}

/// <summary>Numbers the event classes as they come.</summary>
internal static class EventId
{
    private static int last;

    public static int Of<T>() => Kept<T>.Id;

    private static class Kept<T>
    {
        public static readonly int Id = Interlocked.Increment(ref last);
    }
}
