/*
 * Compares the equipment rows of the main weapon slot with the guns defined in code, in both
 * directions, and reports what is missing as table problems. Find pairs the names, and ProblemsOf
 * looks further into a gun that has a row.
 */
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Content.Tables;

/// <summary>An item of the gun slot needs a gun of the same name, its numbers, and what shows and sounds when it fires.</summary>
internal static class GunCheck
{
    /// <summary>
    /// Guns.Get runs only once Guns.Ids contains the item, so a row without a gun gets one problem
    /// instead of a lookup. The second half catches the reverse case, a gun that has no equipment
    /// row.
    /// </summary>
    public static IEnumerable<TableProblem> Find(DatabaseManager tables, Templates templates) =>
        (from item in tables.Equipment.Rows
         where item.Type == EEquipment.MainWeapon
         from problem in Guns.Ids.Contains(item.Id) ? ProblemsOf(Guns.Get(item.Id), tables, templates) : ["there is no gun of this name in Guns"]
         select new TableProblem(tables.Equipment.Files[0], 0, item.Id, nameof(item.Id), problem))
        .Concat(
            from gun in Guns.Ids
            where !tables.Equipment.Has(gun)
            select new TableProblem(tables.Equipment.Files[0], 0, gun, null, "the gun has no row, so no player can own it"));

    private static IEnumerable<string> ProblemsOf(GunBase gun, DatabaseManager tables, Templates templates)
    {
        if (!tables.Weapon.Has(gun.Id))
            yield return "the gun has no row in Weapon";
        if (!HeroFigure.GunNames.Contains(gun.Id))
            yield return "HeroFigure does not list the gun, so no hero can hold it";

        foreach (string template in (string[])[gun.BulletRef, gun.MuzzleEffect])
        {
            if (!templates.Has(template))
                yield return $"the gun needs the template \"{template}\"";
        }

        // A gun that lists no sounds passes this step.
        foreach (string sound in gun.FireSFXs.Where(static sound => !Sounds.Names.Contains(sound)))
            yield return $"the gun needs the sound \"{sound}\"";
    }
}
