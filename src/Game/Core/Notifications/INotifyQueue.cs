namespace Game.Core;

/// <summary>Something that wants to be shown on the home screen when its turn comes.</summary>
public interface INotifyQueue
{
    /// <summary>Grows in the order in which the items were made.</summary>
    int _id { get; set; }

    /// <summary>Items of one kind carry the same text.</summary>
    string Type { get; set; }

    /// <summary>Whether only the newest of its kind waits.</summary>
    bool IsShowOnly { get; set; }

    /// <summary>Shows it, or finds that there is nothing to show, and completes when the player is done with it.</summary>
    Task Notify();
}

public abstract class NotifyQueueData(string type = "") : INotifyQueue
{
    public int _id { get; set; } = Host.Current.Get<NotifyQueueService>().NextId();

    public string Type { get; set; } = type;

    public virtual bool IsShowOnly { get; set; } = true;

    public abstract Task Notify();
}
