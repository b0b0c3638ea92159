using Game.Core;

namespace Game.Battle;

/// <summary>Destroys its object when the room is cleared.</summary>
public sealed class ObjectClearWhenClearGame : Component
{
    protected override void OnCreated() => Listen(EventKey.GameClear, _ =>
    {
        if (Object.IsActiveInScene)
            GameObjectSpawner.Get<EffectAbstract>(GameObjectSpawner.DisableEffect).Active(Position);
        Object.Destroy();
    });
}
