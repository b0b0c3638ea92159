using Game.Battle;
using Game.Data;

namespace Content.Tables;

/// <summary>A line of an item that describes a passive needs one: in the item's row, or on the gun.</summary>
internal static class PassiveCheck
{
    public static IEnumerable<TableProblem> Find(EquipmentTable items) =>
        from item in items.Rows
        where item.Passive == "" && !GunHasPassive(item.Id)
        from rarity in Enum.GetValues<ERarity>()
        where item.LineOf(rarity)?.Type == ETypeAffix.Passive
        select new TableProblem(items.Files[0], 0, item.Id, $"{rarity}", "the line describes a passive, but the item has none");

    /// <summary>The shark gun's bullets read its rarity themselves.</summary>
    private static bool GunHasPassive(string id) => Guns.Ids.Contains(id) && Guns.Get(id) is SharkGunWeapon or { WeaponPassives.Count: > 0 };
}
