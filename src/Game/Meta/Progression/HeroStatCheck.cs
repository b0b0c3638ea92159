using Game.Data;

namespace Game.Meta;

internal static class HeroStatCheck
{
    /// <summary>A modifier of a stat that heroes lack would be paid for and change nothing.</summary>
    public static void RequireHeroStat(this TableCheck check, object row, StatKey stat) =>
        check.Require(row, PlayerStat.Default.HasStat(stat), $"heroes have no stat {stat}");
}
