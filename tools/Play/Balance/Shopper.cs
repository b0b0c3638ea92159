/*
 * Spends a save's gold greedily. Spend first claims the world's reached milestones and puts on the
 * best items, then repeatedly asks Upgrades for the current offers and buys one. Each offer pairs
 * a price with a delegate that makes the purchase and tells whether it succeeded, so listing
 * offers spends nothing.
 */
using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>What a bot does at home: it claims milestones, wears its best items and buys levels, nodes and talents, the cheapest first.</summary>
internal static class Shopper
{
    /// <summary>The gold that quests, chests, the other modes and the mine pay after the first world, as a share of the stages' gold.</summary>
    public const double SideIncome = 0.4;

    public static void Spend(Host host, int dungeon)
    {
        ClaimMilestones(dungeon);
        host.Get<LoadoutService>().QuickEquip();

        bool hasBought;
        // Any stops at the first purchase that succeeds, and the offers are then listed anew,
        // since a purchase can change the next price. With offers at 50, 80 and 120, a refused 50
        // leads to 80; the loop ends once all are refused or none is left.
        do
            hasBought = Upgrades(host).OrderBy(static upgrade => upgrade.Gold).Any(static upgrade => upgrade.Buy());
        while (hasBought);
    }

    /// <summary>
    /// Needs a worn main weapon.
    /// </summary>
    public static (int Hero, int Gun) Levels(Host host) =>
        (DataManager.Save.User.GetHeroCurrent().Level, host.Get<LoadoutService>().Worn.GetEquipment(EEquipment.MainWeapon)!.ItemLevel);

    private static void ClaimMilestones(int dungeon)
    {
        DungeonWorldSaves claims = DataManager.Save.DungeonWorld;
        foreach (DungeonWorldStageSave milestone in claims.StagesOf(dungeon).Where(static one => !one.IsClaimed && one.IsReached(DataManager.Save.Dungeon)))
        {
            // Marks the milestone as claimed, which keeps a later call for the same world from
            // granting it again.
            claims.ClaimReward(dungeon, milestone.Stage);
            Rewards.Grant(DataManager.Base.DungeonWorld.Require(dungeon).Get(milestone.Stage)!.Reward);
        }
    }

    /// <summary>
    /// Sorting by price reads this sequence to its end before the first delegate runs, so no
    /// purchase happens while the worn items are being enumerated.
    /// </summary>
    private static IEnumerable<(double Gold, Func<bool> Buy)> Upgrades(Host host)
    {
        HeroService heroes = host.Get<HeroService>();
        BlacksmithService blacksmith = host.Get<BlacksmithService>();
        EHero hero = DataManager.Save.User.Hero;

        if (heroes.NextLevel(hero) is { } level)
            yield return (level.Cost.Value, () => heroes.LevelUp(hero));

        foreach (EquippableItem item in host.Get<LoadoutService>().Worn.Equipments)
        {
            if (blacksmith.NextStep(item) is { } step)
                yield return (step.GoldCost.Value, () => blacksmith.Enhance(item));
        }

        int accountLevel = host.Get<PlayerContext>().PlayerData.ExpHandler.CurrentLevel;
        SkillTreeService tree = host.Get<SkillTreeService>();
        if (accountLevel >= new ValueConfigSearch("[SkillTree]Level_Unlock").IntValue && tree.Next is { } node)
            yield return (node.CostValue, () => tree.Buy(node));

        TalentService talents = host.Get<TalentService>();
        // The price is known before the talent is: buying opens the board and then claims a random
        // talent from it, and counts as failed if the board does not open.
        if (accountLevel >= new ValueConfigSearch("[Talent]Level_Unlock").IntValue && talents.CostUnlockTalent is { } price)
            yield return (price.Value, () => talents.OpenBoard() && talents.ClaimTalent(Dice.Pick(talents.Board).Id));
    }
}
