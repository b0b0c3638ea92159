using Game.Data;

namespace Game.Meta;

/// <summary>Holds when the selected hero can be raised by a level.</summary>
public sealed class ButtonHeroUpgradeLevelNotifyCondition : SelectedHeroNotifyCondition
{
    public override bool Validate(EHero hero) => Heroes.CanLevelUp(hero);
}
