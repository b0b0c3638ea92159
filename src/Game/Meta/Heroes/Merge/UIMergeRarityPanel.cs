using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The merge screen: the workbench at the left, the candidates at the right.</summary>
public sealed class UIMergeRarityPanel : Panel
{
    private const float FadeSpeed = 5;

    private readonly Fill fadingBackground = new(Kit.Veil) { Alpha = 0, TouchMode = TouchMode.Transparent };

    public UIMergeRarityPanel(MergeService merge)
    {
        InventoryView = new UIInventoryAllEquipmentMergeRarityView(Bench, merge) { Margin = new Edges(0, UIScreenBar.Room + 42, 32, 32) };
        Add(new UIWorldBackdrop { Tint = Color.Hex("8C62D0") }, index: 0);
        Content = new Overlay
        {
            Children =
            [
                InventoryView,
                new UIScreenBar(EResource.Gold, EResource.Gem),
                fadingBackground,
                new Widget
                {
                    Anchor = Anchor.Fill,
                    Margin = new Edges(20, 10, UIInventoryBag.Room + 10, 26),
                    Components = [new UITweenFadeMove { Offset = new Vector2(-300, 0) }],
                    Children = [new UIMergeRarityView(Bench, merge)],
                },
            ],
        };
    }

    public MergeBench Bench { get; } = new();

    public UIInventoryAllEquipmentMergeRarityView InventoryView { get; }

    public override void Show()
    {
        InventoryView.Show();
        base.Show();
    }

    /// <summary>Opens it with this item as the main one.</summary>
    public void Show(EquippableItem item)
    {
        Show();
        Bench.Pick(item);
    }

    /// <summary>The screen cannot be left while the merge animation plays.</summary>
    public override void OnBack()
    {
        if (!Bench.IsMerging)
            base.OnBack();
    }

    protected override void OnCreated()
    {
        Listen(EventKey.SaveReloaded, Bench.Clear);
        Undo(DataManager.Save.Inventory.RemoveAllFromMergeRarity);
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        fadingBackground.TouchMode = Bench.IsMerging ? TouchMode.Blocked : TouchMode.Transparent;
    }

    protected override void OnUpdate(float delta) =>
        fadingBackground.Alpha = Math.Clamp(fadingBackground.Alpha + (Bench.IsMerging ? delta : -delta) * FadeSpeed, 0, 1);
}
