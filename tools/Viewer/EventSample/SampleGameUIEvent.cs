/*
 * Turns each of the round's three events into a line on the TextGraphic of the same object. One
 * handler serves all three and tells them apart by type.
 */
using Engine;
using Game.Core;

namespace Viewer;

/// <summary>Says what was heard last.</summary>
internal sealed class SampleGameUIEvent : Component
{
    private static EventMgr Events => Architecture.Get<EventMgr>()!;

    protected override void OnCreated()
    {
        // Subscribed on creation, while SampleEventGM fires the start only in OnStarted.
        Events.Subscribe<GameStartEventArgs>(Show);
        Events.Subscribe<EnemyKillEventArgs>(Show);
        Events.Subscribe<GameEndEventArgs>(Show);
    }

    protected override void OnDestroyed()
    {
        Events.Unsubscribe<GameStartEventArgs>(Show);
        Events.Unsubscribe<EnemyKillEventArgs>(Show);
        Events.Unsubscribe<GameEndEventArgs>(Show);
    }

    /// <summary>
    /// The start event has no arm of its own and takes the last one.
    /// </summary>
    private void Show(object? sender, IEventArgs? e) => Get<TextGraphic>().Set(e switch
    {
        EnemyKillEventArgs kill => $"Killed: {kill.Enemy.Name}",
        GameEndEventArgs end => $"Game End With Enemy Killed: {end.EnemyKilled}",
        _ => "Game Start Now!",
    });
}
