using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The rules of the gifts for runs played, and of the pack that holds each of them twice more.</summary>
public sealed class PlayGiftService(PlayGiftTable table, PlayGiftSaves save, UserSave user) : Service
{
    public bool IsPurchased => save.Purchased;

    /// <summary>The highest claimed gift; 0 before the first.</summary>
    public int LastClaimed => save.Saves.DefaultIfEmpty().Max();

    public bool CanClaimAny
    {
        get
        {
            foreach (int gift in table.Dictionary.Keys)
            {
                if (CanClaim(gift))
                    return true;
            }

            return false;
        }
    }

    public bool IsClaimedPlay(int gift) => save.Saves.Contains(gift);

    public bool CanClaimedPlay(int gift) => user.NumberPlayGame >= gift;

    public bool CanClaim(int gift) => CanClaimedPlay(gift) && !IsClaimedPlay(gift);

    /// <summary>Empty when the gift is not reached yet or is claimed already.</summary>
    public List<LootParams> Claim(int gift)
    {
        if (!CanClaim(gift) || table.Get(gift) is not { } row)
            return [];

        save.Saves.Add(gift);
        save.Save();
        return Rewards.Grant(row.Reward);
    }

    /// <summary>Grants the pack that was paid for, whatever has been played or claimed.</summary>
    public List<LootParams> Purchase()
    {
        List<LootParams> loot = Rewards.Grant(table.PackRewards);
        save.Purchased = true;
        save.Save();
        Messenger.Broadcast(EventKey.PurchaseX3Gift);
        return loot;
    }
}
