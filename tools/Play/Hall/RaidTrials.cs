using Game.Battle;
using Game.Data;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>Single raids of fresh games, for the balance and for the end of a raid.</summary>
public static class RaidTrials
{
    private const float DeadlyDamage = 1e12f;

    /// <summary>A raid of a player who has just reached a dungeon, with all buildings at a level.</summary>
    public static (int Stars, float Seconds, bool HasDied) Try(int dungeon, int level, BotProfile profile, ulong seed)
    {
        using HeadlessGame game = new(new HostOptions { Seed = seed });
        game.GoHome();
        PreparedSave.Apply(game.Host, dungeon, profile.PlayTime);
        HallVisits.SetLevels(level);

        Bot bot = new(profile, seed);
        TowerHallGameController raid = game.StartRaid(bot);
        float limit = raid.SecondsLeft;
        return (game.PlayRaid(bot).Stars, limit - raid.SecondsLeft, raid.GetMainActor()!.IsDead);
    }

    public static void Strike(ActorBase target, ActorBase attacker) => target.GetHit(new DamageSource(attacker, target, DeadlyDamage, attacker), attacker);

    /// <summary>Forces the last building's fall, the hero's defeat and the time limit into one step, in an order that the seed decides.</summary>
    /// <returns>What is wrong afterwards, or null.</returns>
    public static string? EndThreeTimes(ulong seed)
    {
        using HeadlessGame game = new(new HostOptions { Seed = seed });
        game.GoHome();
        int level = Dice.Range(1, 11);
        HallVisits.SetLevels(level);
        TowerHallGameController raid = game.StartRaid(new Bot(BotProfile.Careful, seed));
        ActorBase hero = raid.GetMainActor()!;
        BuildingBase[] buildings = [.. TowerHallModeManager.Instance!.Buildings.OrderBy(static _ => Dice.Value)];
        Strike(buildings[0], hero);
        Strike(buildings[1], hero);

        int panels = 0;
        PanelManager.Instance!.OnPanelShow += panel => panels += panel is UITowerHallEndGamePanel ? 1 : 0;
        double goldBefore = DataManager.Save.Resources.GetResource(EResource.Gold);

        // The frame itself is the third cause, since the clock has one step left.
        raid.SecondsLeft = TimeKeeper.Step;
        Action[] causes = [() => Strike(buildings[2], hero), Die, game.Host.Frame];
        foreach (Action cause in causes.OrderBy(static _ => Dice.Value))
            cause();
        game.Host.Run(8);

        int stars = raid.Outcome?.Stars ?? 0;
        double gold = DataManager.Save.Resources.GetResource(EResource.Gold) - goldBefore;
        double whole = game.Host.Get<BuildingTable>().Require(EBuilding.Hall).LevelAt(level).Properties.OfType<StealResourceProperty>()
            .Sum(static steal => steal.Resource.Data is ResourceData { Resource: EResource.Gold } loot ? loot.Value : 0);
        return panels == 1 && stars == buildings.Count(static building => building.IsDead) && gold == Math.Ceiling(whole * stars / 3)
            ? null
            : $"seed {seed}: {panels} panels, {stars} stars, {gold} of {whole} gold";

        void Die()
        {
            ((Character)hero).Dead();
            raid.OnMainPlayerReviveResult(success: false);
        }
    }
}
