using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>One reward of a tier on its pedestal, above its button. It belongs to the round in which it was created.</summary>
internal sealed class UIPiggyBankReward : Column
{
    private static readonly ERarity[] Colours = [ERarity.UnCommon, ERarity.Rare, ERarity.Legendary];
    private static readonly Vector2 ButtonSize = new(236, 96);

    private readonly PiggyBankServices piggy;
    private readonly PiggyBankEntity tier;

    public UIPiggyBankReward(PiggyBankServices piggy, PiggyBankEntity tier, EPiggyBank kind)
    {
        (this.piggy, this.tier) = (piggy, tier);
        int rank = (int)kind;
        UIInventorySlot slot = UIOfferRewards.Slot(tier.RewardOf(kind).Data!, 136 + 20 * rank, Colours[rank]);
        slot.Add(new UIHover { Distance = 4 });
        Width = 264;
        Spacing = 6;
        Children =
        [
            slot,
            new Plate("piggy-bank/pedestal") { Size = new Vector2(220, 130 + 44 * rank) },
            new Widget { Height = 112, Children = tier == piggy.Tier ? Controls(kind) : [new Image("features-2/lock") { Name = "Lock", Size = new Vector2(84) }] },
        ];
    }

    /// <summary>An ad may be answered after the player has left; the reward is credited then, but not shown.</summary>
    private static void OnClaimPiggyBank(List<LootParams> loot)
    {
        if (loot.Count > 0 && PanelManager.Instance?.Panels.Any(static panel => panel is UIPiggyBankPanel { IsOpen: true }) == true)
            PanelManager.ShowRewards(loot, isLoot: false);
    }

    private Widget[] Controls(EPiggyBank kind)
    {
        UIBaseButton button = ButtonFor(kind, piggy.Round);
        button.Size = ButtonSize;
        button.Refused = () => Shortage.Answer(new ResourceData(EResource.PigCoin, tier.Target));
        return
        [
            new Stack { IsShown = () => !piggy.IsClaimCurrent(kind), Children = [button] },
            new UIDoneMark("Common/Claimed", letterSize: 32) { IsShown = () => piggy.IsClaimCurrent(kind) },
        ];
    }

    private UIBaseButton ButtonFor(EPiggyBank kind, PiggyBankRound round)
    {
        string context = round.ToContext();
        return kind switch
        {
            EPiggyBank.FREE => new UIBaseButton
            {
                Name = "ButtonFree",
                Key = LocalizeKey.CommonKey._Free,
                IsDefault = true,
                IsEnabled = () => piggy.IsFull,
                Clicked = () => OnClaimPiggyBank(piggy.ClaimFree()),
            },
            EPiggyBank.AD => new UIAdButton
            {
                Place = "piggy_bank_ads",
                Placement = "piggy_bank",
                Key = "Common/Claim",
                IsEnabled = () => piggy.IsFull,
                Rewarded = () => OnClaimPiggyBank(piggy.ClaimAd(round)),
            },
            _ => new UIBuyButton { Product = () => tier.ProductId, Context = () => context },
        };
    }
}
