using Game.Data;

namespace Game.Meta;

/// <summary>Holds when the selected hero can be raised by a star.</summary>
public sealed class ButtonHeroUpgradeStarNotifyCondition : SelectedHeroNotifyCondition
{
    public override bool Validate(EHero hero) => Heroes.CanStarUp(hero);
}
