using Game.Data;

namespace Game.Battle;

/// <summary>Contact damage without a push: every target of another type that the hit trigger reports takes the actor's damage.</summary>
public sealed class ActorBodyAttack : CharacterDamageObject
{
    /// <summary>Seconds between two hits on a target that stays in contact.</summary>
    public float Interval { get; init; } = 0.2f;

    public override ActorBase? Caster => Actor;

    /// <summary>Always the actor's own stat.</summary>
    public override Stat DmgStat => Actor.Stats.GetStat(StatKey.Dmg) ?? base.DmgStat;

    private ActorBase Actor => field ??= Object.FindAbove<ActorBase>() ?? throw new InvalidOperationException($"{Object.Name} is on no actor.");

    protected override void OnEnabled()
    {
        Hit.SetIsFullTimeHit(true);
        Hit.SetIntervalTime(Interval);
        Hit.OnTrigger += OnContact;
    }

    protected override void OnDisabled() => Hit.OnTrigger -= OnContact;

    private void OnContact(Collider? collider, ITarget? target)
    {
        if (target != null && Actor is { IsActivated: true, IsDead: false } && target.GetCharacterType() != Actor.GetCharacterType())
            Deal(target, EDamageSource.Weapon);
    }
}
