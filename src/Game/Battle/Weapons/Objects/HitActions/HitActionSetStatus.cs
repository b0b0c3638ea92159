using Game.Data;

namespace Game.Battle;

/// <summary>Puts a status on every actor that its object hits, except the caster.</summary>
public sealed class HitActionSetStatus : BaseHitTriggerAction
{
    public required EStatus Status { get; init; }

    public required ValueConfigSearch DurationStatus { get; init; }

    /// <summary>For a status that deals damage: the share of the caster's damage that each tick deals.</summary>
    public ValueConfigSearch DmgMul { get; init; } = 0;

    /// <summary>Seconds between two ticks.</summary>
    public ValueConfigSearch Interval { get; init; } = 0;

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        if (collider.Object.FindAbove<ActorBase>() is not { } actor || actor == caster || actor.StatusEngine.AddStatus(caster, Status, this) is not { } status)
            return;

        status.SetDuration(DurationStatus.Clone().For(caster.Object));
        status.SetDmgMul(DmgMul.For(caster.Object));
        status.SetCooldown(Interval.For(caster.Object));
    }
}
