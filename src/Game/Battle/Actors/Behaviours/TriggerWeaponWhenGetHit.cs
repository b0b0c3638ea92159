using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Answers a hit by firing a weapon upwards, at most once per cooldown.</summary>
public sealed class TriggerWeaponWhenGetHit : CharacterBehaviour
{
    private WeaponBase? weapon;
    private float coolDown;
    private double lastTrigger;

    public required WeaponBase WeaponBase { get; init; }

    public required ValueConfigSearch CoolDown { get; init; }

    /// <summary>Lets the weapon aim at the closest target instead.</summary>
    public bool AimsAtTarget { get; init; }

    public override void SetUp(ActorBase actor)
    {
        coolDown = CoolDown.Clone().For(actor.Object);
        weapon = actor is Character character ? WeaponBase.SetUp(character) : null;
    }

    public override void OnActive(ActorBase actor) => (Active, lastTrigger) = (true, Clock.Now);

    public override void OnGetHit(ActorBase actor)
    {
        if (Clock.Now - lastTrigger <= coolDown)
            return;

        lastTrigger = Clock.Now;
        ITarget? target = actor.FindClosestTarget();
        weapon?.Trigger(actor.GetMidTransform(), AimsAtTarget ? target?.GetMidTransform() : null, Vector2.UnitY, target, null);
    }

    public override void OnDestroy(ActorBase actor)
    {
        weapon?.Destroy();
        weapon = null;
    }
}
