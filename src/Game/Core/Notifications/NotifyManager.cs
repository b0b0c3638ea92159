namespace Game.Core;

/// <summary>Evaluates all visible red dots every 30th frame, which is twice a second.</summary>
public sealed class NotifyManager
{
    private const int FramesBetween = 30;

    private readonly List<INotifiable> allNotifies = [];
    private readonly HashSet<INotifiable> failed = [];

    public NotifyManager(Host host) => host.Add(FramePhase.Tick, nameof(NotifyManager), _ => Tick());

    public static NotifyManager Instance => Host.Current.GetOrAdd<NotifyManager>();

    public int Count => allNotifies.Count;

    public void AddNotify(INotifiable badge) => allNotifies.Add(badge);

    public void RemoveNotify(INotifiable badge)
    {
        allNotifies.Remove(badge);
        failed.Remove(badge);
    }

    public void ValidateAllNotifies()
    {
        // Iterates backwards, as a dot may remove itself from the list.
        for (int i = allNotifies.Count - 1; i >= 0; i--)
        {
            if (i < allNotifies.Count)
                Validate(allNotifies[i]);
        }
    }

    /// <summary>A condition that throws leaves its dot unchanged and is logged only once.</summary>
    internal void Validate(INotifiable badge)
    {
        try
        {
            badge.Validate();
        }
        catch (Exception error)
        {
            if (failed.Add(badge))
                Logger.LogError((badge as Component)?.Object.Name ?? badge.GetType().Name, error);
        }
    }

    private void Tick()
    {
        if (Clock.Frame % FramesBetween == 0)
            ValidateAllNotifies();
    }
}
