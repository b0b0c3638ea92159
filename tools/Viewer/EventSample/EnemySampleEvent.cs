using Engine;
using Game.Core;

namespace Viewer;

/// <summary>Dies when it is clicked, and tells so.</summary>
internal sealed class EnemySampleEvent : Component
{
    protected override void OnCreated() => Get<ObjectClickListener>().OnClick += () =>
    {
        Architecture.Get<EventMgr>()!.FireNow(this, new EnemyKillEventArgs(Object));
        Object.Destroy();
    };
}
