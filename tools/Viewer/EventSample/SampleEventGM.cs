/*
 * Fires the start event once, then counts kill events until they match the number given, and fires
 * the end event with that count. The subscription lasts until the component is destroyed.
 */
using Engine;
using Game.Core;

namespace Viewer;

/// <summary>Begins the round and ends it with the last enemy.</summary>
internal sealed class SampleEventGM(int enemies) : Component
{
    private int enemyKilledAmount;

    private static EventMgr Events => Architecture.Get<EventMgr>()!;

    protected override void OnStarted()
    {
        Events.FireNow(this, new GameStartEventArgs());
        Events.Subscribe<EnemyKillEventArgs>(Count);
    }

    protected override void OnDestroyed() => Events.Unsubscribe<EnemyKillEventArgs>(Count);

    private void Count(object? sender, IEventArgs? e)
    {
        if (++enemyKilledAmount == enemies)
            Events.FireNow(this, new GameEndEventArgs(enemyKilledAmount));
    }
}
