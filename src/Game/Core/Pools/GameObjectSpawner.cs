namespace Game.Core;

/// <summary>
/// Makes everything that comes and goes in a battle. A thing is handed out inactive: the caller places it and switches it
/// on. Small things are used again, and switching one off gives it back; an actor is new each time, and hiding it changes
/// nothing.
/// </summary>
public static class GameObjectSpawner
{
    /// <summary>Shown where something was taken away.</summary>
    public const string DisableEffect = "DisableEffect";

    private static BattleThings Things => Host.Current.GetOrAdd<BattleThings>();

    /// <param name="poolType">Counts when the address is asked for the first time.</param>
    public static SceneObject Get(string address, EPool poolType = EPool.Temporary) => Things.Get(address, poolType);

    /// <summary>The same, as one of its components.</summary>
    public static T Get<T>(string address, EPool poolType = EPool.Temporary) where T : class =>
        Things.Get(address, poolType).Get<T>();

    /// <summary>Makes copies ahead, so that the first is as quick as the second.</summary>
    public static void Preloader(string address, EPool poolType = EPool.Temporary, int count = 1) =>
        Things.Prepare(address, poolType, count);

    /// <summary>Takes back whatever was handed out.</summary>
    public static void ClearAll()
    {
        foreach (EPool kind in Enum.GetValues<EPool>())
            Things.Clear(kind, useEffect: false);
    }

    /// <param name="useEffect">Shows a small effect where each thing was.</param>
    public static void ClearPool(EPool poolType, bool useEffect) => Things.Clear(poolType, useEffect);

    /// <summary>Destroys all copies; those for the whole battle only if everything goes.</summary>
    public static void Destroy(bool everything)
    {
        foreach (EPool kind in Enum.GetValues<EPool>())
        {
            if (everything || kind != EPool.Permanent)
                Things.Destroy(kind);
        }
    }
}
