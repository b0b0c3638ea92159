namespace Play;

/// <summary>One run of a career, with the levels that hero and gun had in it.</summary>
public sealed record CareerRun(RunReport Report, int HeroLevel, int GunLevel)
{
    /// <summary>The stage in which it ended, counted from 1.</summary>
    public int LastStage => Report.End == ERunEnd.Won ? Report.StagesCleared : Report.StagesCleared + 1;
}
