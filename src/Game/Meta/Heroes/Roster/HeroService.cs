using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Picks, unlocks and upgrades heroes. Each action checks, pays, gives and saves in one call, or changes nothing.</summary>
public sealed class HeroService(UserSave user, ResourcesSave wallet, HeroTable heroes, PlayerContext player) : Service
{
    /// <summary>The step to the hero's next level; null at the highest level.</summary>
    public HeroLevelUpgradeEntity? NextLevel(EHero hero) => StepAt(heroes.Get(hero)?.LevelUpgrades, user.GetHero(hero)?.Level);

    /// <summary>The step to the hero's next star; null at the highest star.</summary>
    public HeroStarUpgradeEntity? NextStar(EHero hero) => StepAt(heroes.Get(hero)?.StarUpgrades, user.GetHero(hero)?.Star);

    public ResourceData UnlockCost(EHero hero)
    {
        HeroEntity row = heroes.GetHero(hero);
        return new ResourceData(row.HeroResource, row.NumberFragmentUnlock);
    }

    public bool CanLevelUp(EHero hero) =>
        user.IsUnlockHero(hero) && NextLevel(hero) is { } step && wallet.HasResource(step.Fragment) && wallet.HasResource(step.CostType, step.CostValue);

    public bool CanStarUp(EHero hero) => user.IsUnlockHero(hero) && NextStar(hero) is { } step && wallet.HasResource(step.HeroFragment);

    public bool CanUnlock(EHero hero) =>
        user.GetHero(hero) is { IsUnlocked: false } && heroes.Get(hero) is { } row && wallet.HasResource(row.HeroResource, row.NumberFragmentUnlock);

    /// <summary>Makes an unlocked hero the one that goes into battle. False for a locked hero and for the picked one.</summary>
    public bool Pick(EHero hero)
    {
        if (!user.IsUnlockHero(hero) || user.Hero == hero)
            return false;

        user.SetPickHero(hero);
        ApplyChange(hero);
        Messenger.Broadcast(EventKey.PickHero, hero);
        return true;
    }

    public bool LevelUp(EHero hero)
    {
        if (!user.IsUnlockHero(hero) || NextLevel(hero) is not { } step || !wallet.TryPay(step.Cost, step.Fragment))
            return false;

        user.UpgradeLevelHero(hero);
        ApplyChange(hero);
        Messenger.Broadcast(EventKey.HeroUpgradeLevelSuccess);
        return true;
    }

    public bool StarUp(EHero hero)
    {
        if (!user.IsUnlockHero(hero) || NextStar(hero) is not { } step || !wallet.TryPay(step.HeroFragment))
            return false;

        user.UpgradeStarHero(hero);
        ApplyChange(hero);
        Messenger.Broadcast(EventKey.HeroUpgradeStarSuccess);
        return true;
    }

    /// <summary>Buys a locked hero with its fragments and picks it.</summary>
    public bool Unlock(EHero hero)
    {
        if (!CanUnlock(hero) || !wallet.TryPay(UnlockCost(hero)))
            return false;

        user.UnlockHero(hero);
        PickNew(hero);
        return true;
    }

    /// <summary>Picks a hero that has just been unlocked, and ends the hero's trial.</summary>
    public void PickNew(EHero hero)
    {
        if (user.TryHeroCurrent == hero)
            user.SetTryHero(EHero.None);
        Pick(hero);
    }

    private static T? StepAt<T>(IReadOnlyList<T>? steps, int? index) where T : class => index >= 0 && index < steps?.Count ? steps[index.Value] : null;

    private void ApplyChange(EHero hero)
    {
        player.PlayerData.SwitchToSavedHero();
        Messenger.Broadcast(EventKey.UpdateHeroItemUI, hero);
    }
}
