using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Lists rewards in slots that appear one by one.</summary>
public sealed class UILootCollectionView : ScrollView
{
    private const float Step = 0.05f;

    private readonly List<UIInventorySlot> lootItems = [];
    private readonly Grid lootParentHolder;

    public UILootCollectionView() => Content = lootParentHolder = new Grid
    {
        Cell = new Vector2(128, 134),
        Spacing = new Vector2(Kit.Gap),
        Align = Align.Center,
    };

    /// <summary>Whether each slot appears with a flash in the colour of its rarity.</summary>
    public bool HasEffects { get; init; }

    public IReadOnlyList<UIInventorySlot> GetLootItems() => lootItems;

    /// <summary>Fills all slots at once, then shows them one by one.</summary>
    public void Show(IEnumerable<LootParams> loots, OnSpawnInventorySlotReward? spawned = null)
    {
        Clear();
        foreach (LootParams loot in loots)
        {
            if (loot.Data == null)
                continue;

            UIInventorySlot slot = UIHelper.GetUILootItem(loot.Data, lootParentHolder);
            spawned?.Invoke(slot);
            lootItems.Add(slot);
            // Invisible slots take up space, so the layout does not change while they appear.
            slot.IsVisible = false;
            slot.SetActive(true);
        }

        NormalizedPosition = new Vector2(0, 1);
        Run(PopIn());
    }

    public void Clear()
    {
        foreach (UIInventorySlot slot in lootItems)
            slot.Destroy();
        lootItems.Clear();
    }

    private async Task PopIn()
    {
        foreach (UIInventorySlot slot in lootItems.ToArray())
        {
            if (!slot.IsAlive)
                continue;

            WidgetEffect size = slot.AddEffect();
            slot.IsVisible = true;
            if (HasEffects)
                GameObjectSpawner.Get<EffectAbstract>("VFX_Reward_Appear").SetColor(slot.Rarity.GetColor()).Active(slot);
            Tweens.Count(this, 0.7f, 1, 0.15f, scale => size.Scale = new Vector2(scale)).With(Ease.OutBack);
            await Wait(Step);
        }
    }
}
