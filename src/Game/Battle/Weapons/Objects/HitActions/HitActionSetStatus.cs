using Game.Data;

namespace Game.Battle;

/// <summary>Puts a status on every actor that its object hits, except the caster.</summary>
public sealed class HitActionSetStatus : HitAction
{
    public required EStatus Status { get; init; }

    public required ValueConfigSearch DurationStatus { get; init; }

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        if (collider.Object.FindAbove<ActorBase>() is not { } actor || actor == caster || actor.StatusEngine.AddStatus(caster, Status, this) is not { } status)
            return;

        status.Init(caster, actor);
        status.SetDuration(DurationStatus.Clone().For(caster.Object));
    }
}
