using Game.Core;

namespace Game.Modes;

/// <summary>The pointer has begun or ceased to carry something.</summary>
public sealed class MoveBuildingEventArgs(bool isMoving) : BaseEventArgs<MoveBuildingEventArgs>
{
    public bool IsMoving => isMoving;
}

/// <summary>A new defender has left the tray and is to follow the pointer.</summary>
public sealed class SelectMinionAllyEventArgs(MinionAlly ally) : BaseEventArgs<SelectMinionAllyEventArgs>
{
    public MinionAlly Ally => ally;
}

/// <summary>A carried defender was let go.</summary>
public sealed class DropMinionAllyEventArgs(MinionAlly ally, bool delete) : BaseEventArgs<DropMinionAllyEventArgs>
{
    public MinionAlly Ally => ally;

    /// <summary>It was dropped on forbidden ground.</summary>
    public bool Delete => delete;
}

internal static class VillageEvents
{
    /// <summary>Subscribes until the listener is disabled.</summary>
    public static void Listen<T>(this Behaviour listener, Action<T> handler) where T : IEventArgs
    {
        EventMgr events = Host.Current.Get<EventMgr>();
        Action<object?, IEventArgs?> call = (_, e) => handler((T)e!);
        events.Subscribe<T>(call);
        listener.Undo(() => events.Unsubscribe<T>(call));
    }
}
