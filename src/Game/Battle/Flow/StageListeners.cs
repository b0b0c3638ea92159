using Game.Data;

namespace Game.Battle;

/// <summary>The listeners of the controller's static stage events, one instance per host.</summary>
internal sealed class StageListeners
{
    public event Action? Started;

    public event Action<GameMode, int, int, EDungeonEvent>? Ready;

    public void RaiseStarted() => Listeners.Call(Started);

    public void RaiseReady(GameMode mode, int dungeon, int stage, EDungeonEvent type)
    {
        foreach (Action<GameMode, int, int, EDungeonEvent> listener in Delegate.EnumerateInvocationList(Ready))
            Listeners.Call(() => listener(mode, dungeon, stage, type));
    }
}
