using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Gives the heal drone the counter of its remaining casts.</summary>
public sealed class HealDroneGUI : CharacterBehaviour
{
    private HealDroneUI? display;

    /// <summary>The position of the counter relative to the drone.</summary>
    public Vector2 Offset { get; init; } = new(0, 1.05f);

    public override void OnActive(ActorBase actor)
    {
        Active = true;
        display ??= GameObjectSpawner.Get<HealDroneUI>(nameof(HealDroneUI), EPool.Permanent);
        display.SetUp(actor, Offset);
    }

    public override void OnDestroy(ActorBase actor)
    {
        display?.Object.Destroy();
        display = null;
    }
}
