using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>
/// The rules of the piggy bank. A full tier has three rewards; after all three the bank moves on, which costs the next tier's
/// target. When time is up the tier starts over and the coins are lost.
/// </summary>
public sealed class PiggyBankServices(PiggyBankTable table, PiggyBanksSave save, ResourcesSave wallet) : Service
{
    /// <summary>The current tier, or the nearest one if only another version has it; null when the table is empty.</summary>
    public PiggyBankEntity? Tier => table.Get(save.PiggyCurrent) ?? table.Before(save.PiggyCurrent) ?? table.After(save.PiggyCurrent);

    public PiggyBankRound Round => new(Tier?.Id ?? save.PiggyCurrent, save.Current?.TimeEnd ?? default);

    public double Coins => wallet.GetResource(EResource.PigCoin);

    public bool IsFull => Coins >= Tier?.Target && save.Current is { IsEnd: false };

    /// <summary>It is full, and a reward is open.</summary>
    public bool CanClaim => IsFull && !save.Current!.IsClaimFull;

    public bool IsClaimCurrent(EPiggyBank kind) => save.Current?.IsClaim(kind) == true;

    public bool CanClaimPiggy(EPiggyBank kind) => IsFull && !IsClaimCurrent(kind);

    /// <summary>Empty unless the free reward can be claimed now.</summary>
    public List<LootParams> ClaimFree() => CanClaimPiggy(EPiggyBank.FREE) ? ClaimPiggy(EPiggyBank.FREE, Round) : [];

    /// <summary>Pays for an ad that was started in the given round; empty when that round's reward is taken already.</summary>
    public List<LootParams> ClaimAd(PiggyBankRound round) => round == Round && IsClaimCurrent(EPiggyBank.AD) ? [] : ClaimPiggy(EPiggyBank.AD, round);

    /// <summary>A purchase is paid even if its round is over.</summary>
    public List<LootParams> ClaimPurchase(PiggyBankRound round) => ClaimPiggy(EPiggyBank.PURCHASE, round);

    public override void OnStart() => StartDueRound();

    public override void OnUpdate() => StartDueRound();

    /// <summary>Pays the reward of the round's tier, and marks it only while that round still runs.</summary>
    private List<LootParams> ClaimPiggy(EPiggyBank kind, PiggyBankRound round)
    {
        LootParams reward = table.Require(round.Tier).RewardOf(kind);
        StartDueRound();
        if (round == Round)
        {
            save.Current!.Claimed[kind] = true;
            save.Save();
            StartDueRound();
        }

        return Rewards.Grant(reward);
    }

    /// <summary>Starts the round that is due. A tier that starts over keeps its number, also if only another version has it.</summary>
    private void StartDueRound()
    {
        if (Tier is not { } tier)
            return;

        if (save.Current is not { } current)
            Activate(save.PiggyCurrent, tier.TimeReset, coinsTaken: 0);
        else if (current.IsClaimFull && table.After(tier.Id) is { } next)
            Activate(next.Id, next.TimeReset, coinsTaken: next.Target);
        else if (current.IsClaimFull || current.IsEnd)
            Activate(save.PiggyCurrent, tier.TimeReset, coinsTaken: Coins);
    }

    private void Activate(int tier, TimeSpan time, double coinsTaken)
    {
        if (Math.Min(coinsTaken, Coins) is > 0 and var taken)
            wallet.TryPay(EResource.PigCoin, taken);
        save.Activate(tier, time);
    }
}
