using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>The shares that skill tree, talents and technology together add to health and damage.</summary>
public sealed record LayerBonus(int AccountLevel, double Hp, double Dmg)
{
    /// <summary>The share that the economy plans for both at the end of each world, for a player who visits once a day.</summary>
    private static readonly double[] Plan = [0.055, 0.11, 0.17, 0.23, 0.28, 0.33, 0.375, 0.42, 0.465, 0.51, 0.55];

    public static double PlanOf(int dungeon) => Plan[Math.Min(dungeon, Plan.Length - 1)];

    public static LayerBonus Of(Host host)
    {
        AttributeStatModifier[] all = [.. DataManager.Features.HeroLayers.OfType<HeroLayerService>().SelectMany(static layer => layer.GetModifiers())];
        return new LayerBonus(host.Get<PlayerContext>().PlayerData.ExpHandler.CurrentLevel, Sum(StatKey.Hp), Sum(StatKey.Dmg));

        double Sum(StatKey stat) => all.Where(one => one.StatKey == stat).Sum(static one => one.Modifier.Value);
    }
}
