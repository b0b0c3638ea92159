using Game.Data;

namespace Game.Battle;

/// <summary>The hero's guns: what each fires, and how. Rate, damage and speed stand in their rows.</summary>
public static class Guns
{
    private const string Starter = "RifleGun";

    private static readonly Dictionary<string, Func<GunBase>> All = new()
    {
        ["RifleGun"] = () => new RifleGunWeapon { Id = "RifleGun", ShootPatterns = [new Spread_ShootPattern()] },
    };

    /// <summary>Their ids are those of the items.</summary>
    public static IReadOnlyCollection<string> Ids => All.Keys;

    /// <summary>The definition of a gun. Nobody goes unarmed: an id that is unknown gives the starter's.</summary>
    public static GunBase Get(string id)
    {
        if (All.TryGetValue(id, out Func<GunBase>? create))
            return create();

        Logger.WarnOnce($"[Guns] there is no gun \"{id}\"; {Starter} takes its place");
        return All[Starter]();
    }
}
