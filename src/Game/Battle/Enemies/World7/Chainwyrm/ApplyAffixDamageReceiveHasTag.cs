using Game.Data;

namespace Game.Battle;

/// <summary>Changes the damage of hits on the actor of its object while that actor carries a tag.</summary>
public sealed class ApplyAffixDamageReceiveHasTag : Component
{
    public required ETag Tag { get; init; }

    public required EStatMod Stat { get; init; }

    /// <summary>The value of the modifier: <see cref="EStatMod.Percent"/> and 2 double a hit.</summary>
    public required ValueConfigSearch DmgIncrease { get; init; }

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, (_, defender, hit) =>
    {
        if (defender.Object == Object && defender.Tagger.HasTag(Tag))
            hit.AddModifier(new StatModifier(Stat, DmgIncrease.FloatValue));
    });
}
