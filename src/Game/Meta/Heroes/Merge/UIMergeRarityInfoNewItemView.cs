using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>What a merge changes: the new rarity, the highest level and the base stat before and after, and the affix that it unlocks.</summary>
public sealed class UIMergeRarityInfoNewItemView : Column
{
    private readonly UIRarityLabel rarityImage = new();
    private readonly Label nameItem = new() { Style = TextStyle.Button with { Size = 40 }, Grow = 1, TextAlign = new Vector2(0, 0.5f) };
    private readonly UIValueChanged levelMaxChange = new();
    private readonly UIValueChanged baseStatChange = new();
    private readonly Image gem = new() { Size = new Vector2(42) };
    private EquippableItem? newItem;
    private string hiddenAffixChange = "";

    public UIMergeRarityInfoNewItemView()
    {
        Spacing = 6;
        Align = Align.Stretch;
        Children =
        [
            new Row { Spacing = 16, Margin = new Edges(0, 0, 0, 4), Children = [nameItem, rarityImage] },
            levelMaxChange,
            baseStatChange,
            new Row
            {
                Spacing = 12,
                IsShown = () => hiddenAffixChange != "",
                Children = [gem, new Label { Text = () => hiddenAffixChange, Style = TextStyle.Label with { Color = Kit.Good }, Wraps = true, Grow = 1, TextAlign = new Vector2(0, 0.5f) }],
            },
        ];
    }

    /// <param name="item">The result of a merge, so at least uncommon.</param>
    public void Set(EquippableItem item)
    {
        newItem = item;
        ShowInfo();
    }

    protected override void OnCreated() => Listen(EventKey.ChangeLanguage, ShowInfo);

    private void ShowInfo()
    {
        if (newItem is not { } item)
            return;

        RarityEquipmentEntity before = DataManager.Base.EquipmentRarity.GetLevel(item.EquipmentRarity - 1);
        RarityEquipmentEntity after = DataManager.Base.EquipmentRarity.GetLevel(item.EquipmentRarity);
        EquipmentEntity row = item.EquipmentEntity;

        rarityImage.Set(item.EquipmentRarity);
        nameItem.Key = $"Equipment_Name/{item.Id}";
        levelMaxChange.SetValue(LocalizeText.GetLocalize("Common/LevelMax"), before.MaxLevel.TruncateValue(), after.MaxLevel.TruncateValue());
        baseStatChange.SetValue(LocalizeText.GetLocalize($"Stat/{row.StatKey}"), BaseStat(before), BaseStat(after));
        gem.Show(ResourcesLoader.GetSprite(AtlasName.Affix, item.EquipmentRarity));
        item.TryGetLineAffix(item.EquipmentRarity, out hiddenAffixChange);

        string BaseStat(RarityEquipmentEntity step) => (row.StatBase + (row.StatKey == StatKey.Dmg ? step.DmgBase : step.HpBase)).TruncateValue();
    }
}
