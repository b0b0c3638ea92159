using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Sells gem and gold packs. The first purchase of each pays a bonus.</summary>
public sealed class PackService(OffersSave offers, ResourcesSave wallet) : Service
{
    public bool HasBonus(OfferBaseEntity pack) => !RecordOf(pack).IsBoughtFirstTime;

    /// <summary>Pays the gems and credits the gold. Null when the gems do not suffice.</summary>
    public List<LootParams>? Buy(OfferGoldEntity pack) => wallet.TryPay(pack.Cost) ? Grant(pack) : null;

    /// <summary>Credits and records a pack that has been paid for.</summary>
    public List<LootParams> Grant(OfferBaseEntity pack)
    {
        ResourceData content = HasBonus(pack) ? pack.GetValueFirstTime() : pack.GetValue();
        RecordOf(pack).Bought();
        return Rewards.Grant(LootParams.Of(content));
    }

    private OfferItemSave RecordOf(OfferBaseEntity pack) => (pack is OfferGemEntity ? offers.GemSave : offers.GoldSave).GetItem(pack.Id)!;
}
