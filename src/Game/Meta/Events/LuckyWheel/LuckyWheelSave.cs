using Game.Data;

namespace Game.Meta;

public sealed class LuckyWheelSave : BaseDatasave
{
    public LuckyWheelSave() : base("LuckyWheel") => Complete();

    public static TimeSpan SeasonLength { get; } = TimeSpan.FromDays(7);

    public int CurrentSeason { get; set; }

    /// <summary>All turns ever made; they count towards the special prize.</summary>
    public int CurrentSpined { get; set; }

    public DateTime TimeEndSeason { get; set; }

    /// <summary>Today's free gift was taken.</summary>
    public bool IsClaimBundleLogin { get; set; }

    public Dictionary<ELuckyWheelMission, LuckyWheelMissionSave> MissionsSave { get; set; } = [];

    public List<int> CumulativeClaimed { get; set; } = [];

    /// <summary>The turns of this season.</summary>
    public int CumulativeSpinned { get; set; }

    /// <summary>The first season has begun.</summary>
    public bool IsActive { get; set; }

    /// <summary>Kept for files of other versions.</summary>
    public bool IsLoginFirstTimeOfDay { get; set; }

    /// <summary>One id for each purchase of this season.</summary>
    public List<int> BundleShop { get; set; } = [];

    public override void Fix()
    {
        (CurrentSpined, CumulativeSpinned) = (Math.Max(CurrentSpined, 0), Math.Max(CumulativeSpinned, 0));
        foreach (LuckyWheelMissionSave mission in MissionsSave.Values)
            mission.Received = Math.Max(mission.Received, 0);
    }

    public override void NextDay() => IsClaimBundleLogin = false;

    /// <summary>Clears all that belongs to a season. Its first day counts as a login.</summary>
    public void BeginSeason(int season, DateTime end)
    {
        (IsActive, CurrentSeason, TimeEndSeason) = (true, season, end);
        (CumulativeSpinned, CumulativeClaimed, BundleShop, MissionsSave) = (0, [], [], []);
        Complete();
        IncreaseProgress(ELuckyWheelMission.Login);
    }

    public bool IsCumulativeClaimed(int id) => CumulativeClaimed.Contains(id);

    public bool IsBuyShopBundle(int id) => BundleShop.Contains(id);

    public void BuyShopBundle(int id)
    {
        BundleShop.Add(id);
        Save();
    }

    public void IncreaseProgress(ELuckyWheelMission mission)
    {
        MissionsSave[mission].Progress++;
        Save();
    }

    protected internal override void Complete()
    {
        foreach (ELuckyWheelMission mission in Enum.GetValues<ELuckyWheelMission>())
            MissionsSave.TryAdd(mission, new LuckyWheelMissionSave { Type = mission });
    }
}
