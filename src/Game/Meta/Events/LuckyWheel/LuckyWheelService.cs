/*
 * Runs the wheel's seasons and pays out turns, milestones, gifts and bundles, with the lasting
 * state kept in LuckyWheelSave. The first season begins when the feature is found unlocked, and
 * OnUpdate starts the next once the end has passed. Spin takes the keys, lets Turn count and draw
 * each turn, and grants the prizes together. Claims and purchases are recorded in the save before
 * their rewards are granted.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The rules of the lucky wheel: its seasons, the turns, the rewards for them, and the daily gift.</summary>
public sealed class LuckyWheelService(
    LuckyWheelTable fields, LuckyWheelCumulativeTable milestones, LuckyWheelSave save, ResourcesSave wallet, ButtonFeatureSave features, NotifyQueueService popups) : Service
{
    private readonly ValueConfigSearch gift = new("[LuckyWheel]Login_Gem_Collect", "Resource;Gem;50");

    /// <summary>Also identifies the season.</summary>
    public DateTime TimeEndSeason => save.TimeEndSeason;

    public int TurnsOfSeason => save.CumulativeSpinned;

    /// <summary>
    /// Runs down to 1 and never shows 0: if the constant were 10, 29 turns would give 1 and 30
    /// would give 10. A new season does not clear CurrentSpined, so the count carries over.
    /// </summary>
    public int TurnsToSpecial => ConstantValue.AccumulativeToGetSpecial_LuckyWheel - save.CurrentSpined % ConstantValue.AccumulativeToGetSpecial_LuckyWheel;

    public LootParams RewardBundleLogin => new(gift.StringValue);

    public bool IsClaimedBundleLogin => save.IsClaimBundleLogin;

    public bool CanClaimCumulativeReward
    {
        get
        {
            // Milestones are checked one by one, as a reached one may stay unclaimed while later
            // ones are still ahead.
            for (int i = 0; i < milestones.Size; i++)
            {
                if (StateOf(milestones.Rows[i]) == EPrizeState.Ready)
                    return true;
            }

            return false;
        }
    }

    private static DateTime EndOfNewSeason => UtcClock.Now + LuckyWheelSave.SeasonLength;

    public static ResourceData CostOf(int turns) => new(EResource.WindKey, turns);

    public override void OnInit() => Listen(EventKey.UnlockFeature, _ => ActivateIfUnlocked());

    public override void OnStart() => ActivateIfUnlocked();

    /// <summary>Weeks in which the game was closed are not counted.</summary>
    public override void OnUpdate()
    {
        // A restored save may have the feature without a season.
        ActivateIfUnlocked();
        if (save.IsActive && UtcClock.Now >= TimeEndSeason)
            NextSeason();
    }

    private void NextSeason()
    {
        // The remainder leads from season Fields - 1 back to 0. The end is counted from now, so
        // after three weeks away the season moves on by one and lasts its full seven days.
        save.BeginSeason((save.CurrentSeason + 1) % LuckyWheelTable.Fields, EndOfNewSeason);
        popups.EnQueue(new NotifyQueueMessage("new-season-luckywheel", LocalizeText.GetLocalize("LuckyWheel/NewSeason")));
    }

    /// <summary>Takes the keys, draws each turn and credits the prizes. Null when the keys are missing.</summary>
    public WheelSpin? Spin(int turns)
    {
        // The fault is tested first, so a table that cannot be used costs the player no keys.
        if (fields.Fault != null || !wallet.TryPay(CostOf(turns)))
            return null;

        // The array makes each Turn happen here, exactly once. A lazy query would count and draw
        // again each time it was read, and it is read twice below.
        LuckyWheelEntity[] drawn = [.. Enumerable.Range(0, turns).Select(_ => Turn())];
        return new WheelSpin(drawn, Rewards.Grant(drawn.Select(static row => row.Reward)));
    }

    public EPrizeState StateOf(LuckyWheelCumulativeEntity milestone) =>
        save.IsCumulativeClaimed(milestone.Id) ? EPrizeState.Claimed : TurnsOfSeason >= milestone.Target ? EPrizeState.Ready : EPrizeState.Ahead;

    /// <summary>Null unless the milestone is reached and not claimed.</summary>
    public List<LootParams>? ClaimCumulative(LuckyWheelCumulativeEntity milestone)
    {
        if (StateOf(milestone) != EPrizeState.Ready)
            return null;

        // Once the id is in the list, StateOf gives Claimed, so a second call returns null and
        // pays nothing.
        save.CumulativeClaimed.Add(milestone.Id);
        save.Save();
        return Rewards.Grant(milestone.Reward);
    }

    /// <summary>Null when today's gift was taken.</summary>
    public List<LootParams>? ClaimBundleLogin()
    {
        if (IsClaimedBundleLogin)
            return null;

        save.IsClaimBundleLogin = true;
        save.Save();
        return Rewards.Grant(RewardBundleLogin);
    }

    public List<LootParams> Grant(LuckyWheelBundleEntity bundle)
    {
        save.BuyShopBundle(bundle.Id);
        return Rewards.Grant(bundle.Rewards);
    }

    private LuckyWheelEntity Turn()
    {
        // Both counters rise before the draw, so this turn counts itself: if the constant were 10,
        // the tenth turn would bring the special prize. Milestones use only the second counter,
        // which starts at 0 each season.
        save.CurrentSpined++;
        save.CumulativeSpinned++;
        save.Save();
        Messenger.Broadcast(EventKey.LuckyWheelSpin);
        return save.CurrentSpined % ConstantValue.AccumulativeToGetSpecial_LuckyWheel == 0 ? fields.Special : Dice.RandomWeighted(fields.Rows, out _);
    }

    private void ActivateIfUnlocked()
    {
        // This runs on every update, so without the test of IsActive it would begin season 0 over
        // and over and clear its progress.
        if (!save.IsActive && features.IsUnlock(EFeature.LuckyWheel))
            save.BeginSeason(0, EndOfNewSeason);
    }
}
