/*
 * Holds the items by id, as the base table does, and a second index by number. Add fills both and
 * Clear empties both, so the two lookups agree. Check runs over the loaded rows and reports guns
 * without a weapon row, lines that are absent or unreadable, a missing starter gun and slots that
 * no item fills.
 */
namespace Game.Data;

public sealed class EquipmentTable : DataTable<string, EquipmentEntity>
{
    /// <summary>The gun of every new player, which also replaces a missing one.</summary>
    public const string StarterGun = "RifleGun";

    private Dictionary<int, EquipmentEntity> cacheEqByIdNum = [];

    /// <summary>The item with that number, or null.</summary>
    public EquipmentEntity? GetEntity(int number) => cacheEqByIdNum.GetValueOrDefault(number);

    public EquipmentEntity GetEntity(string id) => Require(id);

    public bool HasEquipment(string id) => Has(id);

    public override void Clear()
    {
        base.Clear();
        cacheEqByIdNum = [];
    }

    internal override void Add(object row, TableReader reader)
    {
        var item = (EquipmentEntity)row;
        // Rejects -1, which is reserved for "any item", and a number that another row holds. The
        // test comes before both inserts, so a rejected row enters neither index.
        if (item.IdNum == -1 || cacheEqByIdNum.ContainsKey(item.IdNum))
            throw new TableException($"the number {item.IdNum} is taken", nameof(item.IdNum));

        base.Add(row, reader);
        cacheEqByIdNum.Add(item.IdNum, item);
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (EquipmentEntity item in Rows)
        {
            check.Require(item, item.Type != EEquipment.MainWeapon || check.Tables.Weapon.Has(item.Id), "is a gun without a row in Weapon");
            foreach (ERarity rarity in Enum.GetValues<ERarity>())
            {
                // Only Common may go without a line.
                check.Require(item, rarity == ERarity.Common || item.LineOf(rarity) != null, $"has no {rarity} line, so that merge opens nothing");
                if (item.LineOf(rarity) is not { } line)
                    continue;

                // The text of a passive names an entry below "Affix/", so that entry has to exist.
                // Other lines are tried by parsing them as a stat modifier.
                if (line.Type == ETypeAffix.Passive)
                    check.RequireContent(item, rarity.ToString(), ContentKind.Text, $"Affix/{line.Text}");
                else
                    check.Try(item, rarity.ToString(), report => new AttributeStatModifier(line.Text, 1, report));
            }
        }

        // A missing row gives null, which also differs from MainWeapon, so this catches both an
        // absent gun and one of another type.
        if (Get(StarterGun)?.Type != EEquipment.MainWeapon)
            check.Report(this, $"the starter gun {StarterGun} is missing");
        foreach (EEquipment slot in Enum.GetValues<EEquipment>().Where(slot => Rows.All(item => item.Type != slot)))
            check.Report(this, $"no item is worn as {slot}");
    }
}
