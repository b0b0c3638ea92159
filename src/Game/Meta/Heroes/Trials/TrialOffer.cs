using Game.Data;

namespace Game.Meta;

/// <summary>What the trial point of a run lends: a hero, a gun, or nothing.</summary>
public readonly record struct TrialOffer(EHero Hero, EquipmentEntity? Gun)
{
    public static TrialOffer None => new(EHero.None, null);
}
