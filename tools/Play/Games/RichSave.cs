using Game.Data;

namespace Play;

/// <summary>The save of a player who has just reached a world and to whom every feature is open.</summary>
public static class RichSave
{
    /// <param name="dungeon">Counted from 0.</param>
    public static void Apply(Host host, int dungeon)
    {
        PreparedSave.Apply(host, dungeon);
        Array.ForEach(Enum.GetValues<EFeature>(), DataManager.Save.ButtonFeature.Unlock);
        Rewards.Grant([LootParams.Of(EResource.Gold, 100_000), LootParams.Of(EResource.Gem, 10_000)]);
    }
}
