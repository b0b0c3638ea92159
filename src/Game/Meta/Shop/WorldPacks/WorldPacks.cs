using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The rules of the world packs: one for each world, sold once.</summary>
public sealed class WorldPacks(OfferDungeonTable table, OffersSave offers, DungeonSave dungeons) : Service
{
    public bool IsOpen(int id) => table.Has(id) && offers.OfferDungeon.GetItem(id) is { IsBoughtFirstTime: false };

    /// <summary>The open pack of the player's world, else of the nearest later one, else of the nearest earlier one.</summary>
    public OfferDungeonEntity? GetCurrentOffer() => GetNextOffer(dungeons.CurrentDungeon - 1) ?? GetPreviousOffer(dungeons.CurrentDungeon);

    public OfferDungeonEntity? GetNextOffer(int id) => table.Rows.Where(pack => pack.Id > id && IsOpen(pack.Id)).MinBy(static pack => pack.Id);

    public OfferDungeonEntity? GetPreviousOffer(int id) => table.Rows.Where(pack => pack.Id < id && IsOpen(pack.Id)).MaxBy(static pack => pack.Id);

    public List<LootParams> Grant(OfferDungeonEntity pack)
    {
        offers.OfferDungeon.GetItem(pack.Id)?.Bought();
        return Rewards.Grant(pack.Rewards);
    }
}
