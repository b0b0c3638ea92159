using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Offers the open pack of the latest world that was cleared, otherwise that of the first world.</summary>
public sealed class NotifyQueueCheckDungeonOfferFlashSale(WorldPacks packs, DungeonSave progress) : NotifyQueueCheckOffer("dungeon-sale", rest: 0.5f)
{
    public bool HasPack => packs.IsOpen(Dungeon);

    private int Dungeon => Enumerable.Range(0, progress.DungeonCleared.Count).LastOrDefault(packs.IsOpen);

    protected override Panel? Open() => HasPack ? PanelManager.Open<UIFlashSaleDungeonOfferPanel>(panel => panel.Show(Dungeon)) : null;
}
