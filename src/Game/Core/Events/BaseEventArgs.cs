namespace Game.Core;

/// <summary>An event object. Its class identifies the event.</summary>
public interface IEventArgs
{
    /// <summary>The same for all objects of one class while the game runs.</summary>
    int Id { get; }
}

/// <summary>The base of an event class. <typeparamref name="T"/> is the event class itself.</summary>
public abstract class BaseEventArgs<T> : IEventArgs where T : BaseEventArgs<T>
{
    int IEventArgs.Id => EventId.Of<T>();
}

/// <summary>Assigns increasing ids to event classes.</summary>
internal static class EventId
{
    private static int last;

    public static int Of<T>() => Cached<T>.Id;

    private static class Cached<T>
    {
        public static readonly int Id = Interlocked.Increment(ref last);
    }
}
