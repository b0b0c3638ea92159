using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Data;

/// <summary>The single values of all features. The first row of a name wins, also across the files.</summary>
public sealed partial class GeneralConfigTable : DataTable<string, string, ConfigRow>
{
    private List<ConfigRow> allRows = [];

    public override IReadOnlyList<string> Files => ["GeneralConfig", "EquipmentConfig", "BuffConfig", "HeroConfig"];

    /// <summary>Every row that was read, including those that an earlier row of the same name hides.</summary>
    public IReadOnlyList<ConfigRow> AllRows => allRows;

    /// <summary>The value of that name, or the default if it has no row.</summary>
    public string? GetValue(string? name, string? defaultValue) =>
        !string.IsNullOrEmpty(name) && Dictionary.TryGetValue(name, out string? value) ? value : defaultValue;

    public override void Clear()
    {
        base.Clear();
        allRows = [];
    }

    protected override void Add(ConfigRow row, TableReader reader)
    {
        allRows.Add(row);
        if (row.ConfigName != "" && row.ConfigValue != "")
            Dictionary.TryAdd(row.ConfigName, row.ConfigValue);
    }

    protected internal override void Check(TableCheck check)
    {
        HashSet<string> names = [];
        foreach (ConfigRow row in allRows)
        {
            check.Require(row, names.Add(row.ConfigName), "an earlier row has this name; the first one counts");
            CheckValue(check, row);
        }
    }

    /// <summary>A value is a list of numbers, a truth value, a reward or price, or the id of an enemy, an item, a spawn point or a template.</summary>
    private static void CheckValue(TableCheck check, ConfigRow row)
    {
        const string Column = nameof(ConfigRow.ConfigValue);
        string[] fields = row.ConfigValue.Split(';', ',');

        if (row.ConfigValue.StartsWith('-') && Measures().IsMatch(row.ConfigName))
            check.Report(row, Column, $"{row.ConfigValue} is negative");
        if (Shares().IsMatch(row.ConfigName) && float.TryParse(row.ConfigValue, CultureInfo.InvariantCulture, out float share) && share > 1)
            check.Report(row, Column, $"{row.ConfigValue} is a share, so it must be at most 1");

        if (fields.All(IsNumber) || bool.TryParse(row.ConfigValue, out _) || fields.All(field => IsId(check, field)))
            return;

        if (Enum.GetNames<ELootType>().Contains(fields[0]))
            check.RequireLoot(row, Column, row.ConfigValue);
        else if (Enum.GetNames<EResource>().Contains(fields[0]))
            check.RequireLoot(row, Column, $"{ELootType.Resource};{row.ConfigValue}");
        else
            check.Report(row, Column, $"\"{row.ConfigValue}\" is no number, list of numbers, price or known id");
    }

    /// <summary>Names of what is counted or measured. Places, turns and changes may be negative.</summary>
    [GeneratedRegex(@"(Warning|Pause|Rest|Cooldown|Time|Duration|Seconds|Delay|Count|Number|Radius|Size|Velocity|Dmg|Price|Cost)\d*$")]
    private static partial Regex Measures();

    [GeneratedRegex("(HpTrigger|Chance)$")]
    private static partial Regex Shares();

    private static bool IsNumber(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number);

    private static bool IsId(TableCheck check, string text) =>
        check.Tables.Enemy.Has(text) || check.Tables.Equipment.Has(text) || Enum.GetNames<ESpawnPoint>().Contains(text) || check.Exists(ContentKind.Template, text);
}

public sealed record ConfigRow(string ConfigName, string ConfigValue);
