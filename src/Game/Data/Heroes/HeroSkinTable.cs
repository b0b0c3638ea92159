using Game.Visuals;

namespace Game.Data;

/// <summary>All hero skins, by id and by rarity.</summary>
public sealed class HeroSkinTable : DataTable<int, HeroSkinEntity>
{
    /// <summary>The rarities that have a tab on the skin screen.</summary>
    public static readonly IReadOnlyList<ERarity> TabRarities = [ERarity.UnCommon, ERarity.Rare, ERarity.Epic];

    /// <summary>The skins of a rarity in table order.</summary>
    public IEnumerable<HeroSkinEntity> Get(ERarity rarity) => Rows.Where(skin => skin.Rarity == rarity);

    /// <summary>No offer may sell a skin's product a second time.</summary>
    internal override void Add(object row, TableReader reader)
    {
        base.Add(row, reader);
        if (row is HeroSkinEntity { IsIAP: true } skin)
            reader.Tables.IapConfig.Reserve(skin.ProductId);
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (HeroSkinEntity skin in Rows)
        {
            check.Require(skin, TabRarities.Contains(skin.Rarity), $"no tab lists skins of rarity {skin.Rarity}");
            string? drawing = HeroFigure.DrawingOfSkin(skin.FigureName);
            check.Require(skin, drawing != null, $"there is no figure {skin.FigureName}");
            check.Require(skin, drawing == null || drawing == skin.Path, $"the outfit is drawn in {drawing}, not in {skin.Path}");
            check.RequireContent(skin, nameof(skin.SkinId), ContentKind.Text, $"Skin_Name/{skin.SkinId}");
            if (skin.IsIAP)
                check.Require(skin, check.Tables.IapConfig.Has(skin.ProductId), $"there is no product {skin.ProductId}");
            else
                check.Require(skin, skin.Cost?.Data is ResourceData { Value: > 0 }, "the cost is neither a product nor an amount of a resource");
        }

        foreach (ERarity rarity in TabRarities.Where(rarity => !Get(rarity).Any()))
            check.Report(this, $"the tab {rarity} has no skin");
    }
}
