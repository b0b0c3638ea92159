namespace Game.Data;

/// <summary>The single values of all features. The first row of a name wins, also across the four files.</summary>
public sealed class GeneralConfigTable : DataTable<string, string, ConfigRow>
{
    public override IReadOnlyList<string> Files => ["GeneralConfig", "EquipmentConfig", "BuffConfig", "HeroConfig"];

    /// <summary>The value of that name, or the default when no table has one.</summary>
    public string? GetValue(string? name, string? defaultValue) =>
        !string.IsNullOrEmpty(name) && Dictionary.TryGetValue(name, out string? value) ? value : defaultValue;

    protected override void Add(ConfigRow row, TableReader reader)
    {
        if (row.ConfigName != "" && row.ConfigValue != "")
            Dictionary.TryAdd(row.ConfigName, row.ConfigValue);
    }
}

public sealed record ConfigRow(string ConfigName, string ConfigValue);
