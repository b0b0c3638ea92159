using Game.Data;

namespace Game.Meta;

/// <summary>Holds when a hero can be raised by a star.</summary>
public sealed class HeroUpgradeStarNotifyCondition : HeroNotifyCondition
{
    public override bool Validate(EHero hero) => Heroes.CanStarUp(hero);
}
