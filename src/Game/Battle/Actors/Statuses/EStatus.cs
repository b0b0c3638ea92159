/*
 * Numbers the status kinds and gives each the address that links its registered template to the
 * engine's lookup.
 */
namespace Game.Battle;

/// <summary>The kinds of status effects.</summary>
public enum EStatus
{
    None = -1,
    Bleeding = 0,
    Poison = 1,
    Flame = 2,
    Freeze = 3,
    Immune = 4,
    FreezeControl = 5,
    Shock = 6,
    Stun = 7,
    KnockBack = 8,
    Seduce = 9,
}

public static class StatusExtension
{
    /// <summary>
    /// Built from the member names, so renaming Poison would also change "Status/Poison".
    /// </summary>
    private static readonly Dictionary<EStatus, string> CacheAddressable =
        Enum.GetValues<EStatus>().ToDictionary(status => status, status => $"Status/{status}");

    /// <summary>The address of the status's template.</summary>
    public static string GetAssetAddress(this EStatus status) => CacheAddressable[status];
}
