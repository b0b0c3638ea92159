/*
 * Maps each status kind to a function that builds it, and registers a template for each under the
 * address from EStatus. StatusEngine.AddStatus asks for that same address, so a new kind needs an
 * entry here before it can be applied.
 */
namespace Game.Battle;

/// <summary>The templates of all statuses, such as "Status/Poison".</summary>
internal static class Statuses
{
    /// <summary>
    /// The kind is passed in because Status is init-only and later names the effect and detects
    /// repeats.
    /// </summary>
    private static readonly Dictionary<EStatus, Func<EStatus, BaseStatus>> All = new()
    {
        [EStatus.Bleeding] = status => new BleedStatus { Status = status },
        [EStatus.Poison] = status => new PoisonStatus { Status = status },
        [EStatus.Flame] = status => new FlameStatus { Status = status },
        [EStatus.Freeze] = status => new FreezeStatus { Status = status },
        [EStatus.Immune] = status => new ImmuneStatus { Status = status },
        [EStatus.FreezeControl] = status => new FreezeControlStatus { Status = status },
        [EStatus.Shock] = status => new ShockStatus { Status = status },
        [EStatus.Stun] = status => new StunStatus { Status = status },
        [EStatus.KnockBack] = status => new KnockBackStatus { Status = status },
        [EStatus.Seduce] = status => new SeduceStatus { Status = status },
    };

    public static void Register(Templates templates)
    {
        foreach ((EStatus status, Func<EStatus, BaseStatus> create) in All)
            templates.Add(status.GetAssetAddress(), () => new SceneObject { Components = [create(status)] }, isReused: true);
    }
}
