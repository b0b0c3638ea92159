using Game.Visuals;

namespace Game.Data;

/// <summary>An outfit that any hero can wear, sold for a resource or in the store.</summary>
public sealed class HeroSkinEntity
{
    [Needs(ContentKind.Sprite, "Skin/{0}")]
    public int SkinId { get; init; }

    /// <summary>Decides the tab that lists the skin.</summary>
    [Column("Type")]
    public ERarity Rarity { get; init; }

    /// <summary>A loot text if it contains ";", otherwise a product id.</summary>
    [Column("Cost")]
    public string CostText { get; init; } = "";

    /// <summary>The drawing of the outfit, for people who read the table.</summary>
    public string Path { get; init; } = "";

    /// <summary>The resource price; null for a skin that is sold in the store.</summary>
    public LootParams? Cost => CostText.Contains(';') ? field ??= new LootParams(CostText) : null;

    public string ProductId => CostText.Contains(';') ? "" : CostText;

    public bool IsIAP => ProductId != "";

    public string FigureName => field ??= HeroFigure.NameOfSkin(SkinId);
}
