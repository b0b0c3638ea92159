using Game.Data;

namespace Game.Meta;

/// <summary>Holds when the player has the fragments to unlock a hero.</summary>
public sealed class HeroCanUnlockNotifyCondition : HeroNotifyCondition
{
    public override bool Validate(EHero hero) => Heroes.CanUnlock(hero);
}
