namespace Game.Core;

/// <summary>A notice that waits for its turn on the home screen.</summary>
public interface INotifyQueue
{
    /// <summary>Increases with each notice created.</summary>
    int _id { get; set; }

    /// <summary>Notices of one kind have the same type.</summary>
    string Type { get; set; }

    /// <summary>Whether only the newest notice of its type is kept.</summary>
    bool IsShowOnly { get; set; }

    /// <summary>Shows the notice, if it still has something to show. Completes when the player has closed it.</summary>
    Task Notify();
}

public abstract class NotifyQueueData(string type = "") : INotifyQueue
{
    public int _id { get; set; } = Host.Current.Get<NotifyQueueService>().NextId();

    public string Type { get; set; } = type;

    public virtual bool IsShowOnly { get; set; } = true;

    public abstract Task Notify();
}
