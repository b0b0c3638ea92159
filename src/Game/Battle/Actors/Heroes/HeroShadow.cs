using Game.Data;

namespace Game.Battle;

/// <summary>A hero's double. It stands where it was raised, has the hero's passive, and is neither aimed at nor hit.</summary>
public sealed class HeroShadow(EHero hero) : InvulnerableCharacter
{
    protected override void SetUp()
    {
        base.SetUp();
        IsTrackable = false;
        BuffHandler.Cast(HeroPassives.Of(hero), save: false);
    }
}
