using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The name of a rarity on a plate of its colour.</summary>
public sealed class UIRarityLabel : Image
{
    private readonly Label text = new() { Style = TextStyle.Label, Margin = new Edges(24, 0, 24, 4) };

    public UIRarityLabel()
    {
        Height = 48;
        Width = 220;
        Add(text);
    }

    public void Set(ERarity rarity)
    {
        Show(ResourcesLoader.GetSprite(AtlasName.EquipmentRarity, $"{rarity}_Label"));
        text.Key = $"Common/{rarity}";
    }
}
