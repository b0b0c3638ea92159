using Game.Data;

namespace Game.Battle;

/// <summary>Releases an orb that heals the hero when the actor dies.</summary>
public sealed class SpawnHealthOrbOnDead : CharacterBehaviour
{
    private float healRate;

    /// <summary>The smallest share of the hero's health.</summary>
    public required ValueConfigSearch HealRateMin { get; init; }

    public required ValueConfigSearch HealRateMax { get; init; }

    public override void SetUp(ActorBase actor) => healRate = Dice.Range(HealRateMin.For(actor.Object), HealRateMax.For(actor.Object));

    public override void OnDead(ActorBase actor) => HealthOrb.Drop(healRate, actor.GetMidPos());
}
