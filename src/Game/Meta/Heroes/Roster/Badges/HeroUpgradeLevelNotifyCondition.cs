using Game.Data;

namespace Game.Meta;

/// <summary>Holds when a hero can be raised by a level.</summary>
public sealed class HeroUpgradeLevelNotifyCondition : HeroNotifyCondition
{
    public override bool Validate(EHero hero) => Heroes.CanLevelUp(hero);
}
