/*
 * Turns a finished run into a BattleOutcome, credits its loot and clears it from the save. Settle
 * takes all it needs from the run and the battle first, because the run is emptied afterwards,
 * then records a won dungeon, counts the game and ends a trial. Leave belongs after Settle, when
 * the player goes back to the menu.
 */
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Ends a run. Rewards and the cleared run are saved in the same write, because nothing is awaited in between.</summary>
public static class BattleSettlement
{
    /// <summary>Credits the run's loot, records a won world, counts the game and clears the run.</summary>
    public static BattleOutcome Settle(GameController battle, EBattleResult result)
    {
        // The battle must have a session, a dungeon save and a dungeon entity; the ! operators
        // check nothing at run time.
        DungeonSessionSave run = battle.GetSession()!;
        DungeonSave progress = battle.GetDungeonSave()!;
        // Building the outcome also credits the loot, through Rewards.Grant. The current stage
        // counts from zero, so a win at stage 4 makes five cleared stages and a loss there makes
        // four.
        BattleOutcome outcome = new()
        {
            Result = result,
            Dungeon = run.CurrentDungeon,
            Hero = (battle as BaseGameplayController)?.Hero ?? DataManager.Save.User.HeroCurrent,
            Gun = battle.GetMainActor()?.WeaponHandler?.CurrentWeapon?.Id,
            StagesCleared = run.CurrentStage + (result == EBattleResult.Win ? 1 : 0),
            StageCount = battle.GetDungeonEntity()!.Stages.Count,
            IsBestStage = run.IsBestStage && progress.CurrentDungeon == run.CurrentDungeon,
            ItemRewards = Rewards.Grant(RewardsOf(run, battle.GetMainActor()), withBonus: false),
        };

        // Has to follow the outcome: ClearDungeon moves progress.CurrentDungeon on, and
        // IsBestStage compares it with the dungeon of this run.
        if (outcome.IsDungeonWon)
            ClearDungeon(progress, outcome.Dungeon);
        run.Clear();

        DataManager.Save.User.Play();
        // Comes after the outcome has noted the hero and the gun, which may have been on trial.
        DataManager.Features.EndTrial?.Invoke();

        ShortTermMemoryService memories = Host.Current.Get<ShortTermMemoryService>();
        memories.Remember(new TrackingFirstTutorialMemory());
        memories.Remember(new BackToMenuMemory());
        return outcome;
    }

    /// <summary>Leaves a settled battle for the home screen.</summary>
    public static void Leave()
    {
        DataManager.Save.ClearSession();
        LevelStarter.Instance.LoadMenuScene();
    }

    private static List<LootParams> RewardsOf(DungeonSessionSave run, ActorBase? hero)
    {
        DataFeatures features = DataManager.Features;
        List<LootParams> rewards = LootHelper.Refactor(run.GetLoots());
        foreach (LootParams reward in rewards)
        {
            if (reward.Data is ResourceData { Resource: EResource.Gold } && hero != null)
            {
                (float subscription, float coinMul) = (features.ExtraGoldDungeon?.Invoke() ?? 1, hero.GetStatValue(StatKey.CoinMul));
                Logger.Log($"Apply Coin Mul\n Subscription: {subscription}\nCoin Mul Player: {coinMul}");
                // The bonuses add up instead of multiplying each other: a subscription of 1.5 and
                // a coin factor of 1.2 give 1.7. Without a subscription bonus the coin factor
                // alone remains.
                reward.Multiply(subscription - 1 + coinMul);
            }
            else if (reward.Data is ExpData)
            {
                reward.Multiply(features.ExtraExpDungeon?.Invoke() ?? 1);
            }
        }

        return rewards;
    }

    private static void ClearDungeon(DungeonSave progress, int dungeon)
    {
        // Winning a dungeon again changes nothing: if the last cleared one is 3, another win in 3
        // or below returns here, and the player does not advance twice.
        if (progress.DungeonCleared is [.., int last] && last >= dungeon)
            return;

        progress.ClearDungeon(dungeon);
        progress.CurrentDungeon++;
        progress.BestStage = 0;
        progress.Save();
    }
}
