using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The rows of a level's properties and its defenders. With a next level it shows what the upgrade changes and unlocks.</summary>
public sealed class UIBuildingPropertyPlaceHolder : Column
{
    public UIBuildingPropertyPlaceHolder(BuildingLevel level, BuildingLevel? next = null)
    {
        (Align, Spacing) = (Align.Stretch, 10);
        foreach (BuildingProperty property in (next ?? level).Properties.Where(static property => property.KeyPrefab != ""))
        {
            BuildingProperty? now = level.Properties.Find(other => (other.KeyPrefab, other.Name) == (property.KeyPrefab, property.Name));
            Add(new UIPropertyDetail(now, next == null ? null : property));
        }

        IReadOnlyList<string> known = next == null ? [] : level.Find<MinionSpawnProperty>()?.Enemies ?? [];
        if ((next ?? level).Find<MinionSpawnProperty>()?.Skins.Where(skin => !known.Contains(skin.Id)).ToArray() is { Length: > 0 } defenders)
            Add(Defenders(defenders, next == null ? "TowerHall/Title_Defenders" : "TowerHall/Title_NewDefenders"));
    }

    private static Plate Defenders(EnemySkinEntity[] skins, string title)
    {
        const int perRow = 6;
        float size = skins.Length > perRow ? 84 : 120;
        Grid figures = new()
        {
            Columns = Math.Min(skins.Length, perRow),
            Cell = new Vector2(size + 20, size),
            Spacing = new Vector2(4),
            Align = Align.Center,
            Children = [.. skins.Select(skin => new UIMinionPropertyDetail(skin, size))],
        };
        Widget[] parts = [new Label { Key = title, Style = TextStyle.Label }, figures];
        Line line = skins.Length > 1 ? new Column { Children = parts } : new Row { Children = parts, Spread = Align.Center };
        (line.Spacing, line.Margin, line.Anchor) = (skins.Length > 1 ? 2 : 30, new Edges(16, 10, 16, 14), Anchor.Fill);
        return new Plate(Kit.Well) { Children = [line] };
    }
}
