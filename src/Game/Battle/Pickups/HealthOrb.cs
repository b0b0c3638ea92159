using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Flies to an actor and heals a share of that actor's maximum health on arrival.</summary>
public sealed class HealthOrb : Component, ICollectable
{
    public const string Address = "HealthOrb";

    private ActorBase? target;

    public ECharacterType TargetType { get; init; } = ECharacterType.Player;

    public ActorBase? Target => target ??= Actors.FindFirst(TargetType);

    public static void Drop(float healRate, Vector2 position) => GameObjectSpawner.Get<HealthOrb>(Address).SetUp(healRate, position);

    /// <summary>Without a living target the orb stays hidden.</summary>
    public void SetUp(float healRate, Vector2 position)
    {
        Object.Teleport(position);
        if (Target is not { IsDead: false } healed)
            return;

        SetActive(true);
        Get<BezierMoveHandler>().Move(healed.GetMidTransform(), () => Arrive(healed, healRate));
    }

    public void SetActive(bool active) => Object.SetActive(active);

    // The orb flies to its target by itself, so the collector ignores it.
    void ICollectable.Collect(Collector collector)
    {
    }

    void ICollectable.MoveToward(Collector collector)
    {
    }

    private void Arrive(ActorBase healed, float healRate)
    {
        if (healed is { IsAlive: true, IsDead: false, HealthHandler: { } health })
            healed.Heal(healRate * health.GetMaxHP());
        SetActive(false);
    }
}
