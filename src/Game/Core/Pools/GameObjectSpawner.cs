namespace Game.Core;

/// <summary>
/// Creates all short-lived objects of a battle. Objects are returned inactive: the caller places and activates
/// them. Small objects are pooled and return to their pool when deactivated. Actors are created anew each time.
/// </summary>
public static class GameObjectSpawner
{
    /// <summary>Shown where an object was removed.</summary>
    public const string DisableEffect = "DisableEffect";

    private static BattleThings Things => Host.Current.GetOrAdd<BattleThings>();

    /// <param name="poolType">Only used when the address is requested for the first time.</param>
    public static SceneObject Get(string address, EPool poolType = EPool.Temporary) => Things.Get(address, poolType);

    /// <summary>Like <see cref="Get(string, EPool)"/>, but returns one of the object's components.</summary>
    public static T Get<T>(string address, EPool poolType = EPool.Temporary) where T : class =>
        Things.Get(address, poolType).Get<T>();

    /// <summary>Creates copies in advance, to avoid a delay during the battle.</summary>
    public static void Preloader(string address, EPool poolType = EPool.Temporary, int count = 1) =>
        Things.Prepare(address, poolType, count);

    /// <summary>Returns all objects in use to their pools.</summary>
    public static void ClearAll()
    {
        foreach (EPool kind in Enum.GetValues<EPool>())
            Things.Clear(kind, useEffect: false);
    }

    /// <param name="useEffect">Whether to show a small effect in place of each object.</param>
    public static void ClearPool(EPool poolType, bool useEffect) => Things.Clear(poolType, useEffect);

    /// <summary>Destroys all copies. Permanent ones are kept unless <paramref name="everything"/> is set.</summary>
    public static void Destroy(bool everything)
    {
        foreach (EPool kind in Enum.GetValues<EPool>())
        {
            if (everything || kind != EPool.Permanent)
                Things.Destroy(kind);
        }
    }
}
